import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import { DINE_IN_MODE } from '@/constants/appConstants';
import { mustAskWhichTable } from '@/features/cart/selectors/mustAskWhichTable';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { updateDataOnTabChange } from '@/features/outlets/actions/updateDataOnTabChange';
import { appLinks } from '@/platform/appLinks';
import { pendingLinkTable, tapBeforeRestartRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsCheckingForDeeplink, setSelectedDeliveryOption } from '@/store/setters/application';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { toggleDeliveryAddressListModal } from '@/store/setters/modals';
import {
  selectIsFirstRunOver,
  selectOrderingModeTabs,
  selectOutletId,
  selectSelectedModeKey,
  selectTableDetail,
} from '@/store/slices/applicationState';
import { store } from '@/store/store';
import { type Link, readLink } from '../rules/readLink';
import { currentPageKey, handleNavigationLink, LAUNCH } from './handleNavigationLink';
import { mustRestartAfterAbsence, restartAndOpen } from './restart';

const { dispatch, getState } = store;

/** Lets the QR scanner open. It waits until the app knows whether the launch link contains a table. */
export const releaseScanner = () => void dispatch(setIsCheckingForDeeplink(false));

/**
 * If a link takes the guest to another table, the cart asks which table the order is for. Until the guest has answered,
 * further links don't replace the previous table.
 */
const rememberPreviousTable = () => {
  const table = selectTableDetail(getState());
  if (table && !mustAskWhichTable(getState()))
    dispatch(setPreviouslyScannedTable({ data: table, isShowTableChangeAlert: true }));
};

const switchToDineIn = async () => {
  const tab = selectOrderingModeTabs(getState()).dine_in;
  if (!tab) return;
  dispatch(setSelectedDeliveryOption(DINE_IN_MODE));
  const newRestaurantOrderingMode = tab.restaurantOrderingMode ?? DINE_IN_MODE;
  await dispatch(updateDataOnTabChange({ data: tab, newRestaurantOrderingMode, isDeeplinkTable: true }));
};

const startSeating = newestRun();

const seatAtTable = async (code: string) => {
  const isNewest = startSeating();
  // Keep the code for new guests, who still have to choose an outlet and would lose the table.
  pendingLinkTable.current = selectIsFirstRunOver(getState()) ? undefined : code;
  rememberPreviousTable();
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code, isDeeplinkTable: true }));
  const outletId = selectOutletId(getState());
  const mode = selectSelectedModeKey(getState());
  const table = await dispatch(fetchTableDetail({ qrData: code, isDeeplinkTable: true }));
  // Since then, the guest has opened a link to another table, or this one again.
  if (!isNewest()) return;
  // While the table was loading, the guest may have returned to their own table, or selected another outlet or ordering
  // mode. If the table has loaded, a different outlet is fine, because loading a table also selects its outlet.
  const isAtOwnTable = table && !table.isDeeplinkTable;
  const isElsewhere = selectOutletId(getState()) !== outletId || selectSelectedModeKey(getState()) !== mode;
  if (isAtOwnTable || (!table && isElsewhere)) return;
  // Close the address sheet that may have opened at launch, because choosing an address would give up the table.
  if (table) dispatch(toggleDeliveryAddressListModal(false));
  await switchToDineIn();
};

const seatAtTables = async (codes: string[]) => {
  try {
    for (const code of codes) await seatAtTable(code);
  } catch (error) {
    report('deepLink:table', error);
  } finally {
    releaseScanner();
  }
};

/**
 * Returns the launch link's table only if the guest couldn't be seated there at launch. Otherwise, they may have left
 * the table since, and the link must not bring them back.
 */
const unseatedLaunchTable = () => (pendingLinkTable.current ? [pendingLinkTable.current] : []);

/** Web links open their screen while the table is still loading. Links in the app's own scheme wait for the table. */
const openLink = async ({ route, params, tableCodes, isWeb }: Link, pageKey: string) => {
  const seating = seatAtTables(pageKey === LAUNCH ? unseatedLaunchTable() : tableCodes);
  if (!isWeb) await seating;
  // Only a plain link to home keeps the QR scanner waiting for the table.
  else if (route !== 'home' || params) releaseScanner();
  await handleNavigationLink(route, params, pageKey);
};

const followLink = async (url: string, pageKey: string) => {
  try {
    const link = (await appLinks.canOpen(url)) ? readLink(url) : undefined;
    if (!link) return releaseScanner();
    await openLink(link, pageKey);
  } catch (error) {
    report('deepLink', error);
    releaseScanner();
  }
};

/** Opens a link that the guest taps while the app is running. After a long absence, the app restarts first. */
export const processFBDeepLink = ({ url }: { url: string }) =>
  mustRestartAfterAbsence() ? restartAndOpen({ url }) : followLink(url, currentPageKey());

/** Opens the link that launched the app, if there is one. */
export const isOpenedByFBDeepLink = async () => {
  const url = tapBeforeRestartRef.current?.url ?? appLinks.launchUrl();
  if (url) await followLink(url, LAUNCH);
  else releaseScanner();
};
