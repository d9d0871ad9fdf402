import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { INITIAL_PAGINATION_PAGE_NUMBER, PAGINATION_PER_PAGE_DATA_COUNT } from '@/constants/appConstants';
import type { CustomerBillPayment } from '@/constants/records/table';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

interface BillPaymentsReply {
  bill_payments?: { data?: CustomerBillPayment[]; last_page?: number };
}

/** Loads a page of the bills that the guest has paid in the app. Resolves to false if that fails. */
export const fetchPastBillPayments =
  ({ ordersPageNumberToBeFetched: page }: { ordersPageNumberToBeFetched: number }): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const authToken = selectAuthToken(getState());
    const { pastBillPayments: earlierPages, pastBillPaymentsLastPageToFetch: lastPage } = getState().applicationState;
    const isFirst = page === INITIAL_PAGINATION_PAGE_NUMBER;
    /** Also ends the loading state. */
    const setPayments = (payments: CustomerBillPayment[], last?: number) =>
      dispatch(
        actionDispatcher('FETCH_PAST_BILL_PAYMENTS_SUCCESS', {
          data: payments,
          pastBillPaymentsLastPageToFetch: last,
        }),
      );
    if (!authToken) {
      // The list belongs to the guest who has logged out.
      setPayments([]);
      return true;
    }
    if (!isFirst && lastPage !== undefined && page > lastPage) return true;

    dispatch(actionDispatcher('FETCH_PAST_BILL_PAYMENTS_REQUEST'));
    const { data } = await appGetRequest<BillPaymentsReply>(ApiEndpoints.get_past_bill_payments(), {
      per_page: PAGINATION_PER_PAGE_DATA_COUNT,
      page,
    });
    if (!data || selectAuthToken(getState()) !== authToken) {
      // If a later page fails, keep the earlier ones, unless a logout has cleared them since.
      if (isFirst) setPayments([]);
      else setPayments(getState().applicationState.pastBillPayments, lastPage);
      return false;
    }
    const loaded = data.bill_payments?.data ?? [];
    const payments = isFirst ? loaded : [...earlierPages, ...loaded];
    setPayments(
      payments.filter(({ paid_at }) => paid_at),
      // If the server omits the number of pages, treat this page as the last. Otherwise, the list would never end.
      data.bill_payments?.last_page ?? page,
    );
    return true;
  };
