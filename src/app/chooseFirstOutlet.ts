import { dropPrefetched } from '@/api/prefetch';
import { isOpenedByFBDeepLink } from '@/engage/links/openLinks';
import { isOpenedByNotification } from '@/engage/push';
import { firstMenu } from '@/features/menu/actions/loadMenu';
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
 * The link or message that opened the app opens its screen above the outlet's, and counts once. The menu has a moment to
 * come first. A table's link waits for it: where the start could not seat the guest, a server that is still silent would
 * cost them their table. In the first run the link comes when the guest has chosen where to order.
 */
const openLaunch = async (outletChosen: Promise<unknown>, isTable: boolean) => {
  dispatch(setIsCheckingForDeeplink(true));
  await outletChosen;
  await (selectIsFirstRunOver(getState()) && !isTable ? waitAtMost(firstMenu) : firstMenu);
  await new Promise<void>(whenNavigatorReady);
  dispatch(setIsCheckingForDeeplink(true));
  await Promise.all([isOpenedByFBDeepLink(), isOpenedByNotification()]);
};

/** Resolves when the outlet is decided; its menu may still be on the way. */
export const chooseFirstOutlet = async () => {
  const isTable = fbDeepLinkTable.current !== undefined;
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  launch ??= openLaunch(choice, isTable);
  const { menuLoaded } = await choice;
  void Promise.resolve(menuLoaded).then((hasMenu) => {
    dropPrefetched();
    // The scanner waits for what a link may open, but not for a menu that does not come.
    if (hasMenu === false) dispatch(setIsCheckingForDeeplink(false));
  });
};
