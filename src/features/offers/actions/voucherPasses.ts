import { isSilence } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { currentReply } from '@/api/currentReply';
import { ApiEndpoints } from '@/api/endpoints';
import { newestRun } from '@/api/newestRun';
import { recordOrNull } from '@/constants/serverValues';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { OfferState } from '@/store/slices/offerState';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

type Reply<Field extends 'voucherCustomerDetail' | 'getVoucherDetail'> = NonNullable<OfferState[Field]>;

const startOwnedRun = newestRun();
const startSaleRun = newestRun();

/**
 * Loads the pass that the guest owns. It is null once the server has said that there is none. A lost answer leaves a pass
 * that is known, but not the word that there is none: the guest may have bought one since.
 */
export const fetchVoucherDetail =
  ({ isQuiet = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = startOwnedRun();
    if (!isQuiet) dispatch(actionDispatcher('FETCH_VOUCHER_CUSTOMER_DETAIL_START'));
    const ask = () => appGetRequest<Reply<'voucherCustomerDetail'>>(ApiEndpoints.get_voucher_customer_detail);
    const reply = await currentReply(getState, ask, (state) => String(selectAuthToken(state)));
    if (!isNewest()) return;
    const known = getState().offerState.voucherCustomerDetail?.membership ?? undefined;
    const membership = isSilence(reply) ? known : recordOrNull(reply.data?.membership);
    dispatch(actionDispatcher('FETCH_VOUCHER_CUSTOMER_DETAIL_COMPLETED', { ...reply.data, membership }));
  };

/** Asks once more for an answer that was lost. */
export const fetchLostVoucherDetail = (): AppThunk => (dispatch, getState) => {
  const { isVoucherLoading, voucherCustomerDetail } = getState().offerState;
  if (!isVoucherLoading && voucherCustomerDetail?.membership === undefined) void dispatch(fetchVoucherDetail());
};

/**
 * Loads the pass on sale. It is null once the server has said that there is none. A lost answer leaves the one that is
 * known: a guest may be about to pay for it.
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
