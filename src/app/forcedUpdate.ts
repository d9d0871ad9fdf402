import { isRestartUnsafe } from '@/engage/actions/isRestartUnsafe';
import { deviceInfo } from '@/platform/deviceInfo';
import { setIsNativeForceUpdate, setStoreVersion } from '@/store/setters/modals';
import { store } from '@/store/store';
import { getAppDetails, isOlder } from './getAppDetails';

/** Only the first two numbers of a version matter. If 2.4.1 is installed, 2.5.0 is required, but 2.4.2 isn't. */
const depth = 2;

/** Blocks an outdated app right at launch, based on the version that the app store had last time. */
export const checkLastKnownVersion = () => {
  const { storeVersion } = store.getState().uiModalsState;
  if (storeVersion) store.dispatch(setIsNativeForceUpdate(isOlder(deviceInfo.appVersion, storeVersion, depth)));
};

/**
 * Asks the app store for the latest version, and blocks the app if it is outdated. Don't wait for this, because the
 * store can be slow. If it doesn't answer, the result of `checkLastKnownVersion` stays.
 */
export const checkForForcedUpdate = async () => {
  const details = await getAppDetails({ depth }).catch(() => undefined);
  if (details) store.dispatch(setStoreVersion(details.latestVersion));
  // Don't interrupt a payment. The app is blocked at the next launch instead.
  if (isRestartUnsafe()) return;
  if (details) store.dispatch(setIsNativeForceUpdate(details.needsUpdate));
  // If the app store has never reported a version, a block from an earlier launch may be out of date, so lift it.
  else if (!store.getState().uiModalsState.storeVersion) store.dispatch(setIsNativeForceUpdate(false));
};
