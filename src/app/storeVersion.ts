import { isRestartUnsafe } from '@/engage/updates/isRestartUnsafe';
import { deviceInfo } from '@/platform/deviceInfo';
import { setIsNativeForceUpdate, setStoreVersion } from '@/store/setters/modals';
import { store } from '@/store/store';
import { getAppDetails, isOlder } from './getAppDetails';

const depth = 2;

/** What the store has said once counts from the first moment of each start, until the guest has updated the app. */
export const recallStoreVersion = () => {
  const { storeVersion } = store.getState().uiModalsState;
  if (storeVersion) store.dispatch(setIsNativeForceUpdate(isOlder(deviceInfo.appVersion, storeVersion, depth)));
};

/**
 * An outdated app is told to update in the store. The store's page takes its time, and nobody waits for it: whenever it
 * comes, it closes the app. Without an answer the guest goes on as before.
 */
export const checkStoreVersion = async () => {
  const details = await getAppDetails({ depth }).catch(() => undefined);
  const isKnown = Boolean(store.getState().uiModalsState.storeVersion);
  if (details) store.dispatch(setStoreVersion(details.latestVersion));
  else if (isKnown) return;
  // A payment that has begun meanwhile would be lost: the next start is closed.
  if (!isRestartUnsafe()) store.dispatch(setIsNativeForceUpdate(details?.needsUpdate ?? false));
};
