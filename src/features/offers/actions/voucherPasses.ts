import { isSilence } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { newestRun } from '@/api/newestRun';
import { retryIfOutdated } from '@/api/retryIfOutdated';
import { recordOrNull } from '@/constants/serverValues';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { OfferState } from '@/store/slices/offerState';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

type OwnedPassReply = NonNullable<OfferState['voucherCustomerDetail']>;
type PassForSaleReply = NonNullable<OfferState['getVoucherDetail']>;

const startOwnedRun = newestRun();
const startSaleRun = newestRun();

/** Loads the guest's own pass. `membership` is `null` if they have none, and `undefined` if that isn't known. */
export const fetchVoucherDetail =
  ({ isQuiet = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = startOwnedRun();
    if (!isQuiet) dispatch(actionDispatcher('FETCH_VOUCHER_CUSTOMER_DETAIL_START'));
    const query = () => appGetRequest<OwnedPassReply>(ApiEndpoints.get_voucher_customer_detail);
    const reply = await retryIfOutdated(getState, query, (state) => String(selectAuthToken(state)));
    if (!isNewest()) return;
    // If the server doesn't answer, keep a known pass. `null` becomes `undefined`, because the guest may have bought a
    // pass since.
    const knownPass = getState().offerState.voucherCustomerDetail?.membership ?? undefined;
    const membership = isSilence(reply) ? knownPass : recordOrNull(reply.data?.membership);
    dispatch(actionDispatcher('FETCH_VOUCHER_CUSTOMER_DETAIL_COMPLETED', { ...reply.data, membership }));
  };

export const fetchVoucherDetailIfUnknown = (): AppThunk => (dispatch, getState) => {
  const { isVoucherLoading, voucherCustomerDetail } = getState().offerState;
  if (!isVoucherLoading && voucherCustomerDetail?.membership === undefined) void dispatch(fetchVoucherDetail());
};

/** Loads the pass that is for sale. `membership` is `null` if there is none, and `undefined` if that isn't known. */
export const getVoucherDetail = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isNewest = startSaleRun();
  dispatch(actionDispatcher('GET_VOUCHER_CUSTOMER_DETAIL_START'));
  const reply = await appGetRequest<PassForSaleReply>(ApiEndpoints.get_membership);
  if (!isNewest()) return;
  // If the server doesn't answer, keep the previous pass, because the guest may be about to pay for it.
  const known = getState().offerState.getVoucherDetail ?? {};
  const detail = isSilence(reply) ? known : { ...reply.data, membership: recordOrNull(reply.data?.membership) };
  dispatch(actionDispatcher('GET_VOUCHER_CUSTOMER_DETAIL_COMPLETED', detail));
};
