import { toggleDeliveryAddressListModal } from '@/store/setters/modals';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/** For the app's own question. Who sits at a table has answered it: any place that they press would cost them the table. */
export const askWhereToDeliver = (): AppThunk => (dispatch, getState) => {
  if (!selectTableDetail(getState())) dispatch(toggleDeliveryAddressListModal(true));
};
