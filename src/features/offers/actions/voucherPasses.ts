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

type Reply<Field extends 'voucherCustomerDetail' | 'getVoucherDetail'> = NonNullable<OfferState[Field]>;

const startOwnedRun = newestRun();
const startSaleRun = newestRun();

/**
 * Loads the guest's own pass. `membership` is `null` if they have none. If the server doesn't answer, keeps a known
 * pass, but forgets an earlier `null`, because the guest may have bought a pass since.
 */
export const fetchVoucherDetail =
  ({ isQuiet = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = startOwnedRun();
    if (!isQuiet) dispatch(actionDispatcher('FETCH_VOUCHER_CUSTOMER_DETAIL_START'));
    const query = () => appGetRequest<Reply<'voucherCustomerDetail'>>(ApiEndpoints.get_voucher_customer_detail);
    const reply = await retryIfOutdated(getState, query, (state) => String(selectAuthToken(state)));
    if (!isNewest()) return;
    const known = getState().offerState.voucherCustomerDetail?.membership ?? undefined;
    const membership = isSilence(reply) ? known : recordOrNull(reply.data?.membership);
    dispatch(actionDispatcher('FETCH_VOUCHER_CUSTOMER_DETAIL_COMPLETED', { ...reply.data, membership }));
  };

export const fetchVoucherDetailIfUnknown = (): AppThunk => (dispatch, getState) => {
  const { isVoucherLoading, voucherCustomerDetail } = getState().offerState;
  if (!isVoucherLoading && voucherCustomerDetail?.membership === undefined) void dispatch(fetchVoucherDetail());
};

/**
 * Loads the pass that is for sale. `membership` is `null` if there is none. If the server doesn't answer, keeps the
 * known pass, because the guest may be about to pay for it.
 */
export const getVoucherDetail = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isNewest = startSaleRun();
  dispatch(actionDispatcher('GET_VOUCHER_CUSTOMER_DETAIL_START'));
  const reply = await appGetRequest<Reply<'getVoucherDetail'>>(ApiEndpoints.get_membership);
  if (!isNewest()) return;
  const known = getState().offerState.getVoucherDetail ?? {};
  const pass = isSilence(reply) ? known : { ...reply.data, membership: recordOrNull(reply.data?.membership) };
  dispatch(actionDispatcher('GET_VOUCHER_CUSTOMER_DETAIL_COMPLETED', pass));
};
