import { dropPrefetched } from '@/api/prefetch';
import { isOpenedByFBDeepLink } from '@/engage/links/openLinks';
import { isOpenedByNotification } from '@/engage/push';
import { whenFirstMenuShown } from '@/features/menu/actions/loadMenu';
import { checkLocationPermissionStatusAndFetchOutletList } from '@/features/outlets/actions/checkLocationPermissionStatusAndFetchOutletList';
import { fbDeepLinkTable } from '@/shell/launchRefs';
import { whenNavigatorReady } from '@/shell/navigationRef';
import { waitAtMost } from '@/shell/waitAtMost';
import { setIsCheckingForDeeplink } from '@/store/setters/application';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import { store } from '@/store/store';

const { dispatch, getState } = store;

let launch: Promise<void> | undefined;

/**
 * Opens the link or message that launched the app. Waits for the menu first, so that home is ready behind the new
 * screen, but usually for two seconds at most. There is no limit for new guests, who first have to choose where to
 * order, and for table links, because the table would be lost if the server isn't answering yet.
 */
const openLaunchLink = async (outletChosen: Promise<unknown>, isTable: boolean) => {
  dispatch(setIsCheckingForDeeplink(true));
  await outletChosen;
  await (selectIsFirstRunOver(getState()) && !isTable ? waitAtMost(whenFirstMenuShown) : whenFirstMenuShown);
  await new Promise<void>(whenNavigatorReady);
  dispatch(setIsCheckingForDeeplink(true));
  await Promise.all([isOpenedByFBDeepLink(), isOpenedByNotification()]);
};

/** Resolves once the outlet is chosen. Its menu may still be loading. */
export const chooseOutletAndOpenLaunchLink = async () => {
  const isTable = fbDeepLinkTable.current !== undefined;
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  launch ??= openLaunchLink(choice, isTable);
  const { menuLoaded } = await choice;
  void Promise.resolve(menuLoaded).then((hasMenu) => {
    dropPrefetched();
    // The QR scanner waits for the launch link, but must not wait for a menu that failed to load.
    if (hasMenu === false) dispatch(setIsCheckingForDeeplink(false));
  });
};
