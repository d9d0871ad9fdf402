import { once } from 'es-toolkit/function/once';
import { dropPrefetched } from '@/api/prefetch';
import { isOpenedByFBDeepLink, releaseScanner } from '@/engage/links/openLinks';
import { isOpenedByNotification } from '@/engage/openMessages';
import { whenFirstMenuShown } from '@/features/menu/actions/loadMenu';
import { checkLocationPermissionStatusAndFetchOutletList } from '@/features/outlets/actions/checkLocationPermissionStatusAndFetchOutletList';
import { fbDeepLinkTable } from '@/shell/launchRefs';
import { whenNavigatorReady } from '@/shell/navigationRef';
import { waitAtMost } from '@/shell/waitAtMost';
import { setIsCheckingForDeeplink } from '@/store/setters/application';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import { store } from '@/store/store';

const { dispatch, getState } = store;

/** Keeps the QR scanner waiting until `releaseScanner` is called, because a link may bring a table. */
const holdScanner = () => dispatch(setIsCheckingForDeeplink(true));

/**
 * Opens the link or message that launched the app. Waits for the menu first, so that home is ready behind the new
 * screen, but usually for two seconds at most. There is no limit for new guests, who first have to choose where to
 * order, and for table links, because the table would be lost if the server isn't answering yet. Runs only once, even
 * if the outlet is chosen again after a reconnect.
 */
const openLaunchLink = once(async (outletChosen: Promise<unknown>, isTable: boolean) => {
  holdScanner();
  await outletChosen;
  const canOpenWithoutMenu = selectIsFirstRunOver(getState()) && !isTable;
  await (canOpenWithoutMenu ? waitAtMost(whenFirstMenuShown) : whenFirstMenuShown);
  await new Promise<void>(whenNavigatorReady);
  // A menu that failed to load may have released the scanner.
  holdScanner();
  await Promise.all([isOpenedByFBDeepLink(), isOpenedByNotification()]);
});

const cleanUpAfterMenu = async (menuLoaded: Promise<boolean> | undefined) => {
  const hasMenu = await menuLoaded;
  dropPrefetched();
  // The scanner waits for the launch link, but must not wait for a menu that failed to load.
  if (hasMenu === false) releaseScanner();
};

/** Resolves once the outlet is chosen. Its menu may still be loading. */
export const chooseOutletAndOpenLaunchLink = async () => {
  // Read this first, because choosing the outlet clears it.
  const isTable = fbDeepLinkTable.current !== undefined;
  const choice = dispatch(checkLocationPermissionStatusAndFetchOutletList());
  void openLaunchLink(choice, isTable);
  const { menuLoaded } = await choice;
  void cleanUpAfterMenu(menuLoaded);
};
