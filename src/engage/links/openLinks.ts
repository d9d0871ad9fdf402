import { report } from '@/api/report';
import { DINE_IN_MODE } from '@/constants/appConstants';
import { isTableInQuestion } from '@/features/cart/selectors/isTableInQuestion';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { updateDataOnTabChange } from '@/features/outlets/actions/updateDataOnTabChange';
import { appLinks } from '@/platform/appLinks';
import { tableToSeat, tappedRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsCheckingForDeeplink, setSelectedDeliveryOption } from '@/store/setters/application';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { toggleDeliveryAddressListModal } from '@/store/setters/modals';
import {
  selectIsFirstRunOver,
  selectOrderingModeTabs,
  selectOutletId,
  selectTableDetail,
} from '@/store/slices/applicationState';
import { store } from '@/store/store';
import { handleNavigationLink, currentPageKey } from '../handleNavigationLink';
import { isStartDue, startAnewWith } from '../startAnew';
import { type Link, readLink } from './readLink';

const { dispatch, getState } = store;

/** The home screen may show again what waited for the link. */
const endChecking = () => void dispatch(setIsCheckingForDeeplink(false));

/**
 * Seats the guest at a table. The one before is kept: the cart offers to move the order along. Another link, or the same
 * once more, leaves that question open.
 */
const takeTable = async (code: string) => {
  tableToSeat.current = selectIsFirstRunOver(getState()) ? undefined : code;
  const table = selectTableDetail(getState());
  if (table && !isTableInQuestion(getState()))
    dispatch(setPreviouslyScannedTable({ data: table, isShowTableChangeAlert: true }));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code, isDeeplinkTable: true }));
  const outletId = selectOutletId(getState());
  const found = await dispatch(fetchTableDetail({ qrData: code, isDeeplinkTable: true }));
  // The guest has gone on to another outlet by themselves.
  if (!found && selectOutletId(getState()) !== outletId) return;
  // Asked by the start: any place that they press would cost them the table.
  if (found) dispatch(toggleDeliveryAddressListModal(false));

  const tab = selectOrderingModeTabs(getState()).dine_in;
  if (!tab) return;
  dispatch(setSelectedDeliveryOption(DINE_IN_MODE));
  const newRestaurantOrderingMode = tab.restaurantOrderingMode ?? DINE_IN_MODE;
  await dispatch(updateDataOnTabChange({ data: tab, newRestaurantOrderingMode, isDeeplinkTable: true }));
};

const takeTables = async (codes: string[]) => {
  try {
    for (const code of codes) await takeTable(code);
  } catch (error) {
    report('deepLink:table', error);
  } finally {
    endChecking();
  }
};

/** The start seats the guest by itself where it can. They may have left that table since: the link leads nobody back. */
const leftByStart = () => (tableToSeat.current ? [tableToSeat.current] : []);

/** A web link opens its screen while the table is still being fetched; the app's own links wait for it. */
const openLink = async ({ route, params, tableCodes, isWeb }: Link, place: string | null) => {
  const seated = takeTables(place === null ? leftByStart() : tableCodes);
  if (!isWeb) await seated;
  else if (route !== 'home' || params) endChecking();
  await handleNavigationLink(route, params, place);
};

const followLink = async (url: string, place: string | null) => {
  try {
    const link = (await appLinks.canOpen(url)) ? readLink(url) : undefined;
    if (!link) return endChecking();
    await openLink(link, place);
  } catch (error) {
    report('deepLink', error);
    endChecking();
  }
};

/** A link that opens the running app. */
export const processFBDeepLink = ({ url }: { url: string }) =>
  isStartDue() ? startAnewWith({ url }) : followLink(url, currentPageKey());

/** The link that started the app, if one did. */
export const isOpenedByFBDeepLink = async () => {
  const url = tappedRef.current?.url ?? appLinks.launchUrl();
  if (url) await followLink(url, null);
  else endChecking();
};
