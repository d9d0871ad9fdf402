import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { isOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { filterOrderingModeWiseBanners } from '@/features/home/actions/filterOrderingModeWiseBanners';
import { filterCategoriesAndUpSellingItems } from '@/features/menu/actions/filterCategoriesAndUpSellingItems';
import { showBanner } from '@/shell/banner';
import { label } from '@/shell/label';
import { waitAtMost } from '@/shell/waitAtMost';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { toggleQrCodeScannerModal } from '@/store/setters/modals';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { scannedCode } from '../rules/tableCode';
import { askToMove } from './askToMove';
import { fetchSessions } from './fetchSessions';
import { fetchTableDetail } from './fetchTableDetail';
import { mayBeTable } from './queryTable';

/** Attaches the table and, where the guest came from the cart, tells the server's cart of it. */
const actionOnQrScanning =
  (qrData: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Whoever closes the scanner meanwhile has changed the table all the same.
    const isForCart = getState().uiModalsState.isShowQrCodeScanner;
    const mode = selectSelectedModeKey(getState());
    const isWanted = () => selectSelectedModeKey(getState()) === mode;
    const table = await dispatch(fetchTableDetail({ qrData, isWanted }));
    if (!table && isWanted()) {
      showBanner({
        title: label('table_not_opened', 'The table could not be opened'),
        description: label('table_not_opened_note', 'Please scan its code again.'),
      });
    }
    const selectedDeliveryConfig = selectSelectedModeKey(getState());
    dispatch(filterOrderingModeWiseBanners({ selectedDeliveryConfig }));
    void dispatch(filterCategoriesAndUpSellingItems({ orderingMode: selectedDeliveryConfig }));
    // A cart that was opened while the code was looked up has left without its table.
    if (isForCart || isOnCartRoute()) void dispatch(sendLocalCartToServer());
    dispatch(toggleQrCodeScannerModal({ isVisible: false }));
  };

/** The table at which the guest has an open order, for which they had to log in. One that is settled since is forgotten. */
const findOwnTable = (): AppThunk<Promise<string | null>> => async (dispatch, getState) => {
  const own = () => getState().applicationState.usersCurrentSessionDetail;
  if (!own() || !selectIsLoggedIn(getState())) return null;
  await waitAtMost(dispatch(fetchSessions()));
  return own();
};

/** What the camera has read. Resolves when the guest sits at a table, or at none. */
export const onReadScanner =
  (text: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const scanned = scannedCode(text);
    const own = await dispatch(findOwnTable());
    if (own && own !== scanned && (await mayBeTable(scanned))) {
      if (!(await askToMove())) return dispatch(actionOnQrScanning(own));
      dispatch(setUsersSessionDetail({ data: null }));
    }
    return dispatch(actionOnQrScanning(scanned));
  };
