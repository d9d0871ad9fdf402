import { once } from 'es-toolkit/function/once';
import { dropPrefetched } from '@/api/prefetch';
import { isOpenedByFBDeepLink as openLaunchUrl, releaseScanner } from '@/engage/actions/openLinks';
import { isOpenedByNotification as openLaunchMessage } from '@/engage/actions/openMessages';
import { whenFirstMenuShown } from '@/features/menu/actions/loadMenu';
import { checkLocationPermissionStatusAndFetchOutletList } from '@/features/outlets/actions/checkLocationPermissionStatusAndFetchOutletList';
import { fbDeepLinkTable } from '@/shell/launchRefs';
import { whenNavigatorReady } from '@/shell/navigationRef';
import { waitAtMost } from '@/shell/waitAtMost';
import { setIsCheckingForDeeplink } from '@/store/setters/application';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import { store } from '@/store/store';

const { dispatch, getState } = store;

/** Keeps the QR scanner waiting, because the launch link may contain a table. `openLaunchUrl` releases the scanner. */
const holdScanner = () => dispatch(setIsCheckingForDeeplink(true));

/**
 * Opens the link or message that launched the app. Waits for the menu first, so that the home screen is ready behind
 * the new one, but usually for two seconds at most. There is no limit for new guests, who first have to choose where to
 * order, or for table links, because the table would be lost if the server isn't answering yet. Runs only once, even if
 * the outlet is chosen again after a reconnect.
 */
const openLaunchLink = once(async (outletChosen: Promise<unknown>, isTableLink: boolean) => {
  holdScanner();
  await outletChosen;
  const canOpenWithoutMenu = selectIsFirstRunOver(getState()) && !isTableLink;
  if (canOpenWithoutMenu) await waitAtMost(whenFirstMenuShown);
  else await whenFirstMenuShown;
  await new Promise<void>((resolve) => whenNavigatorReady(resolve));
  // The scanner may have been released because the menu failed to load, so hold it again.
  holdScanner();
  await Promise.all([openLaunchUrl(), openLaunchMessage()]);
});

const cleanUpAfterMenu = async (menuLoaded: Promise<boolean> | undefined) => {
  const hasMenu = await menuLoaded;
  dropPrefetched();
  // Don't keep the scanner waiting for a menu that failed to load.
  if (hasMenu === false) releaseScanner();
};

/**
 * Chooses the outlet, loads its menu and opens the launch link. Resolves once the outlet is chosen. The other two steps
 * continue in the background.
 */
export const chooseOutletAndOpenLaunchLink = async () => {
  // Read this first, because choosing the outlet clears it.
  const isTableLink = fbDeepLinkTable.current !== undefined;
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  void openLaunchLink(choice, isTableLink);
  const { menuLoaded } = await choice;
  void cleanUpAfterMenu(menuLoaded);
};
