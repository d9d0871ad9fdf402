import { Suspense, useState } from 'react';
import { closePageSheetsRef } from '@/shell/sharedRefs';
import { useAppSelector } from '@/store/hooks';
import { selectIsUpdateForced } from '@/store/slices/uiModalsState';
import { store } from '@/store/store';
import { type GlobalModal, globalModals, type ModalKey } from './modals';
import { ErrorBoundary } from '@/ui/layout/ErrorBoundary';
import { lazyComponent } from './lazyComponent';

const ForceUpdateScreen = lazyComponent(() => import('@/info/modals/ForceUpdateScreen'), 'ForceUpdateScreen');
export const loadForceUpdate = ForceUpdateScreen.load;

export const onCloseModal = (key: ModalKey) => {
  store.dispatch(globalModals[key].close());
};

/** Mounts a modal when it first opens, and keeps it mounted so that it can animate out and keep its input. */
const HostedModal = ({ modalKey }: { modalKey: ModalKey }) => {
  const modal: GlobalModal = globalModals[modalKey];
  const { component: Modal, isVisible, mayMount = () => true, isAlwaysMounted = false } = modal;
  const isOpen = useAppSelector((state) => Boolean(isVisible(state.uiModalsState)));
  // Some modals are unmounted while another one is open, such as the sign-up while the guest chooses an address.
  const mustMakeWay = useAppSelector((state) => !mayMount(state.uiModalsState));
  const [isMounted, setIsMounted] = useState(isAlwaysMounted);
  if (isOpen && !isMounted) setIsMounted(true);

  if (mustMakeWay || !isMounted) return null;
  const close = () => onCloseModal(modalKey);
  const closeBroken = () => {
    close();
    setIsMounted(isAlwaysMounted);
  };
  return (
    // Sheets have their own boundary for their content. This one catches errors in the modal's hooks.
    <ErrorBoundary tag={modalKey} onError={closeBroken}>
      <Suspense>
        <Modal isVisible={isOpen} onClose={close} />
      </Suspense>
    </ErrorBoundary>
  );
};

const modalKeys = Object.keys(globalModals) as ModalKey[];

// Called before a link or a push message opens another page.
closePageSheetsRef.current = () => {
  for (const key of modalKeys) {
    const { isVisible, outlivesPage } = globalModals[key];
    if (!outlivesPage && isVisible(store.getState().uiModalsState)) onCloseModal(key);
  }
};

/** Hosts the sheets and pop-ups that any screen can open. If the app is outdated, shows only the forced update. */
export const GlobalModalHost = () => {
  const isUpdateForced = useAppSelector(selectIsUpdateForced);
  if (!isUpdateForced) return modalKeys.map((key) => <HostedModal key={key} modalKey={key} />);
  return (
    <Suspense>
      <ForceUpdateScreen />
    </Suspense>
  );
};
