import { forgetAskedAhead } from '@/api/askAhead';
import { isOpenedByFBDeepLink } from '@/engage/links/openLinks';
import { isOpenedByNotification } from '@/engage/push';
import { checkLocationPermissionStatusAndFetchOutletList } from '@/features/outlets/actions/checkLocationPermissionStatusAndFetchOutletList';
import { firstMenu } from '@/features/outlets/actions/loadMenu';
import { whenNavigatorReady } from '@/shell/navigationRef';
import { setIsCheckingForDeeplink } from '@/store/setters/application';
import { store } from '@/store/store';

const { dispatch } = store;

let launch: Promise<void> | undefined;

/** The link or message that opened the app may name a dish's category: it waits for the first menu, and counts once. */
const openLaunch = async () => {
  dispatch(setIsCheckingForDeeplink(true));
  await firstMenu;
  await new Promise<void>(whenNavigatorReady);
  dispatch(setIsCheckingForDeeplink(true));
  await isOpenedByFBDeepLink();
  await isOpenedByNotification();
};

/** Resolves when the outlet is decided; its menu may still be on the way. */
export const chooseFirstOutlet = async () => {
  launch ??= openLaunch();
  const { menuLoaded } = await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  void Promise.resolve(menuLoaded).then((hasMenu) => {
    forgetAskedAhead();
    // The scanner waits for what a link may open, but not for a menu that does not come.
    if (hasMenu === false) dispatch(setIsCheckingForDeeplink(false));
  });
};
