import { Suspense, useState } from 'react';
import { closePageSheetsRef } from '@/shell/sharedRefs';
import { useAppSelector } from '@/store/hooks';
import { selectIsUpdateForced } from '@/store/slices/uiModalsState';
import { store } from '@/store/store';
import { type CloseKey, type GlobalModal, globalModals } from './modals';
import { ErrorBoundary } from '@/ui/layout/ErrorBoundary';
import { lazyComponent } from './lazyComponent';

const ForceUpdateScreen = lazyComponent(() => import('@/info/modals/ForceUpdateScreen'), 'ForceUpdateScreen');
export const loadForceUpdate = ForceUpdateScreen.load;

export const onCloseModal = (key: CloseKey) => {
  store.dispatch(globalModals[key].close());
};

/** Mounts a modal when it first opens, and keeps it mounted so that it can animate out and keep its input. */
const HostedModal = ({ closeKey }: { closeKey: CloseKey }) => {
  const { component: Modal, isVisible, mayMount, isAlwaysMounted }: GlobalModal = globalModals[closeKey];
  const isOpen = useAppSelector((state) => Boolean(isVisible(state.uiModalsState)));
  const isAllowed = useAppSelector((state) => mayMount?.(state.uiModalsState) ?? true);
  const [wasOpened, setWasOpened] = useState(Boolean(isAlwaysMounted));
  if (isOpen && !wasOpened) setWasOpened(true);

  if (!isAllowed || !wasOpened) return null;
  const close = () => onCloseModal(closeKey);
  const closeBroken = () => {
    close();
    setWasOpened(Boolean(isAlwaysMounted));
  };
  return (
    // Sheets have their own boundary for their content. This one catches errors in the modal's hooks.
    <ErrorBoundary tag={closeKey} onError={closeBroken}>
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

/** Hosts the sheets and pop-ups that any screen can open. If the app is outdated, shows only the forced update. */
export const GlobalModalHost = () => {
  const isUpdateForced = useAppSelector(selectIsUpdateForced);
  if (!isUpdateForced) return closeKeys.map((key) => <HostedModal key={key} closeKey={key} />);
  return (
    <Suspense>
      <ForceUpdateScreen />
    </Suspense>
  );
};
