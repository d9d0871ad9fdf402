import { Suspense, useState } from 'react';
import { closePageSheetsRef } from '@/shell/sharedRefs';
import { useAppSelector } from '@/store/hooks';
import { selectIsUpdateForced } from '@/store/slices/uiModalsState';
import { store } from '@/store/store';
import { type CloseKey, type GlobalModal, globalModals } from './modals';
import { ErrorBoundary } from '@/ui/layout/ErrorBoundary';
import { onFirstUse } from './onFirstUse';

const ForceUpdateScreen = onFirstUse(() => import('@/info/modals/ForceUpdateScreen'), 'ForceUpdateScreen');
export const loadForceUpdate = ForceUpdateScreen.load;

export const onCloseModal = (key: CloseKey) => {
  store.dispatch(globalModals[key].close());
};

/** Mounts its modal when it is first opened and keeps it from then on, so that it can move out and keep its inputs. */
const Hosted = ({ closeKey }: { closeKey: CloseKey }) => {
  const { component: Modal, isVisible, mayMount, isAlwaysMounted }: GlobalModal = globalModals[closeKey];
  const isOpen = useAppSelector((state) => Boolean(isVisible(state.uiModalsState)));
  const isAllowed = useAppSelector((state) => mayMount?.(state.uiModalsState) ?? true);
  const [wasOpened, setWasOpened] = useState(Boolean(isAlwaysMounted));
  if (isOpen && !wasOpened) setWasOpened(true);

  if (!isAllowed || !wasOpened) return null;
  const close = () => onCloseModal(closeKey);
  const leaveBroken = () => {
    close();
    setWasOpened(Boolean(isAlwaysMounted));
  };
  return (
    // What a sheet shows has a boundary of its own; this one is for its hooks.
    <ErrorBoundary place={closeKey} onError={leaveBroken}>
      <Suspense>
        <Modal isVisible={isOpen} onClose={close} />
      </Suspense>
    </ErrorBoundary>
  );
};

const closeKeys = Object.keys(globalModals) as CloseKey[];

closePageSheetsRef.current = () => {
  for (const key of closeKeys) {
    const { isVisible, outlivesPage } = globalModals[key];
    if (!outlivesPage && isVisible(store.getState().uiModalsState)) onCloseModal(key);
  }
};

/** The one place where sheets and pop-ups live that any screen may open. An app too old to go on shows nothing else. */
export const GlobalModalHost = () => {
  const isUpdateForced = useAppSelector(selectIsUpdateForced);
  if (!isUpdateForced) return closeKeys.map((key) => <Hosted key={key} closeKey={key} />);
  return (
    <Suspense>
      <ForceUpdateScreen />
    </Suspense>
  );
};
