import { toggleDeliveryAddressListModal } from '@/store/setters/modals';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/** Shows the list of places, unless the guest is at a table. Choosing a place would make them lose the table. */
export const askWhereToDeliver = (): AppThunk => (dispatch, getState) => {
  if (!selectTableDetail(getState())) dispatch(toggleDeliveryAddressListModal(true));
};
