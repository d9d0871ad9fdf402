import { isOpenedByFBDeepLink } from '@/engage/links/openLinks';
import { isOpenedByNotification } from '@/engage/push';
import { checkLocationPermissionStatusAndFetchOutletList } from '@/features/outlets/actions/checkLocationPermissionStatusAndFetchOutletList';
import { setIsCheckingForDeeplink } from '@/store/setters/application';
import { store } from '@/store/store';

let isLaunchHandled = false;

/** The link or message that opened the app may name a dish's category: it waits for the first menu, and counts once. */
const openLaunch = async (isMenuThere: boolean) => {
  if (!isMenuThere || isLaunchHandled) return;
  isLaunchHandled = true;
  store.dispatch(setIsCheckingForDeeplink(true));
  await isOpenedByFBDeepLink();
  await isOpenedByNotification();
};

/** Resolves when the outlet is decided; its menu may still be on the way. */
export const chooseFirstOutlet = async () => {
  const { menuLoaded } = await store.dispatch(checkLocationPermissionStatusAndFetchOutletList());
  void menuLoaded?.then(openLaunch);
};
