import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { isOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { filterOrderingModeWiseBanners } from '@/features/home/actions/filterOrderingModeWiseBanners';
import { filterCategoriesAndUpSellingItems } from '@/features/menu/actions/filterCategoriesAndUpSellingItems';
import { label } from '@/shell/label';
import { showToast } from '@/shell/toast';
import { waitAtMost } from '@/shell/waitAtMost';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { toggleQrCodeScannerModal } from '@/store/setters/modals';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { scannedTableCode } from '../rules/scannedTableCode';
import { askToMove } from './askToMove';
import { fetchSessions } from './fetchSessions';
import { fetchTableDetail } from './fetchTableDetail';
import { queryIsTable } from './queryTable';

/** Opens a table and closes the scanner. If the guest came from the cart, also sends the cart with its new table. */
const actionOnQrScanning =
  (qrData: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Only the cart opens the full-screen scanner. Read this now, because the guest may close it while the table is
    // loading.
    const isForCart = getState().uiModalsState.isShowQrCodeScanner;
    const mode = selectSelectedModeKey(getState());
    const isWanted = () => selectSelectedModeKey(getState()) === mode;
    const table = await dispatch(fetchTableDetail({ qrData, isWanted }));
    if (!table && isWanted()) {
      showToast({
        title: label('table_not_opened', 'The table could not be opened'),
        description: label('table_not_opened_note', 'Please scan its code again.'),
      });
    }
    const selectedDeliveryConfig = selectSelectedModeKey(getState());
    dispatch(filterOrderingModeWiseBanners({ selectedDeliveryConfig }));
    void dispatch(filterCategoriesAndUpSellingItems({ orderingMode: selectedDeliveryConfig }));
    // If the cart was opened while the table was loading, it was sent without the table.
    if (isForCart || isOnCartRoute()) void dispatch(sendLocalCartToServer());
    dispatch(toggleQrCodeScannerModal({ isVisible: false }));
  };

const selectOpenTableCode = (state: RootState) => state.applicationState.usersCurrentSessionDetail;

/**
 * Returns the code of the table where the guest has an open order, or `null`. Fetches the sessions first, because the
 * staff may have settled the table.
 */
const findTableWithOrder = (): AppThunk<Promise<string | null>> => async (dispatch, getState) => {
  if (!selectOpenTableCode(getState()) || !selectIsLoggedIn(getState())) return null;
  await waitAtMost(dispatch(fetchSessions()));
  return selectOpenTableCode(getState());
};

/** Handles a code that the camera has read. Resolves once its table has loaded or failed to load. */
export const onReadScanner =
  (text: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const scannedCode = scannedTableCode(text);
    const ownCode = await dispatch(findTableWithOrder());
    if (ownCode && ownCode !== scannedCode && (await queryIsTable(scannedCode))) {
      if (!(await askToMove())) return dispatch(actionOnQrScanning(ownCode));
      dispatch(setUsersSessionDetail({ data: null }));
    }
    return dispatch(actionOnQrScanning(scannedCode));
  };
