import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { untilAnsweredOrReplaced } from '@/api/untilAnsweredOrReplaced';
import type { BillPaymentOffer } from '@/constants/records/table';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { isUsableOffer } from '../rules/billFigures';

/** Retries until the server answers. If this is called again in the meantime, the older call gives up. */
const retryUntilAnswered = untilAnsweredOrReplaced();

/** Fetches the selected outlet's discount on bills that are paid in the app. */
export const fetchBillPaymentOffers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const outlet = selectSelectedOutlet(getState());
  if (!outlet?.outlet_id || !outlet.settings?.is_bill_payment_enabled) return;
  const isWanted = () => selectSelectedOutlet(getState())?.outlet_id === outlet.outlet_id;
  const queryOffers = () =>
    appGetRequest<{ bill_payment_offers?: BillPaymentOffer[] }>(ApiEndpoints.get_bill_payment_offers(outlet.outlet_id));
  const reply = await retryUntilAnswered(queryOffers, { isWanted });
  if (!reply || !isWanted()) return;
  const [offer] = reply.data?.bill_payment_offers ?? [];
  const usableOffer = offer && isUsableOffer(offer) ? { ...offer, outlet_id: outlet.outlet_id } : undefined;
  dispatch(actionDispatcher('FETCH_BILL_PAYMENT_OFFERS_SUCCESS', usableOffer));
};
