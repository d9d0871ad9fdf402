import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { untilAnswered } from '@/api/untilAnswered';
import type { BillPaymentOffer } from '@/constants/records/table';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { isWholeOffer } from '../rules/billFigures';

const askForOffers = untilAnswered();

/** Gets what the selected outlet takes off bills that are paid in the app. */
export const fetchBillPaymentOffers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const outlet = selectSelectedOutlet(getState());
  if (!outlet?.outlet_id || !outlet.settings?.is_bill_payment_enabled) return;
  const isWanted = () => selectSelectedOutlet(getState())?.outlet_id === outlet.outlet_id;
  const ask = () =>
    appGetRequest<{ bill_payment_offers?: BillPaymentOffer[] }>(ApiEndpoints.get_bill_payment_offers(outlet.outlet_id));
  const reply = await askForOffers(ask, { isWanted });
  // Another outlet has offers of its own, which have been asked for as well.
  if (!reply || !isWanted()) return;
  const [offer] = reply.data?.bill_payment_offers ?? [];
  const own = offer && isWholeOffer(offer) && { ...offer, outlet_id: outlet.outlet_id };
  dispatch(actionDispatcher('FETCH_BILL_PAYMENT_OFFERS_SUCCESS', own || undefined));
};
