import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { isOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { filterOrderingModeWiseBanners } from '@/features/home/actions/filterOrderingModeWiseBanners';
import { filterCategoriesAndUpSellingItems } from '@/features/menu/actions/filterCategoriesAndUpSellingItems';
import { showBanner } from '@/shell/banner';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { toggleQrCodeScannerModal } from '@/store/setters/modals';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { scannedText, tableCodeOf } from '../rules/tableCode';
import { fetchTableDetail } from './fetchTableDetail';

/** Attaches the table and, where the guest came from the cart, tells the server's cart of it. */
const actionOnQrScanning =
  (text: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Whoever closes the scanner meanwhile has changed the table all the same.
    const isForCart = getState().uiModalsState.isShowQrCodeScanner;
    const mode = selectSelectedModeKey(getState());
    const isWanted = () => selectSelectedModeKey(getState()) === mode;
    const table = await dispatch(fetchTableDetail({ qrData: tableCodeOf(text), isWanted }));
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

/** Resolves to what the guest wants: to move, with their open order, or to stay where they ordered. */
const askWhichTable = (scanned: string, own: string) =>
  new Promise<string>((resolve) =>
    showAppAlert({
      noOfButtons: 2,
      title: label('table_shif_alert', 'Table shift alert'),
      message: label(
        'table_shift_desc',
        'You have scanned/selected a different table for this order. Do you want to shift your previous order to this table?',
      ),
      positiveButtonTitle: label('yes_shift_table', 'Yes, shift my table'),
      onPressOk: () => resolve(scanned),
      onPressCancel: () => resolve(own),
    }),
  );

/** What the camera has read. Resolves when the guest sits at a table, or at none. */
export const onReadScanner =
  (text: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const scanned = scannedText(text);
    const own = getState().applicationState.usersCurrentSessionDetail;
    const wanted = own && own !== scanned ? await askWhichTable(scanned, own) : scanned;
    if (own) dispatch(setUsersSessionDetail({ data: null }));
    await dispatch(actionOnQrScanning(wanted));
  };
