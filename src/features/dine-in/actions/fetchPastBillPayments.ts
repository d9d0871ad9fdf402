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
    const { pastBillPayments: known, pastBillPaymentsLastPageToFetch: lastPage } = getState().applicationState;
    const isFirst = page === INITIAL_PAGINATION_PAGE_NUMBER;
    const setPayments = (payments: CustomerBillPayment[], last?: number) =>
      dispatch(
        actionDispatcher('FETCH_PAST_BILL_PAYMENTS_SUCCESS', {
          data: payments,
          pastBillPaymentsLastPageToFetch: last,
        }),
      );
    // Clear the list after a logout, because it belongs to the previous guest.
    if (!authToken) setPayments([]);
    if (!authToken || (!isFirst && lastPage !== undefined && page > lastPage)) return true;

    dispatch(actionDispatcher('FETCH_PAST_BILL_PAYMENTS_REQUEST'));
    const { data } = await appGetRequest<BillPaymentsReply>(ApiEndpoints.get_past_bill_payments(), {
      per_page: PAGINATION_PER_PAGE_DATA_COUNT,
      page,
    });
    const loaded = data && selectAuthToken(getState()) === authToken ? (data.bill_payments?.data ?? []) : undefined;
    if (!loaded) {
      // If a later page fails, keep the earlier ones, unless a logout has cleared them since.
      const { pastBillPayments } = getState().applicationState;
      setPayments(isFirst ? [] : pastBillPayments, isFirst ? undefined : lastPage);
      return false;
    }
    setPayments(
      [...(isFirst ? [] : known), ...loaded].filter(({ paid_at }) => paid_at),
      // If the server omits the number of pages, treat this page as the last. Otherwise, the list would never end.
      data?.bill_payments?.last_page ?? page,
    );
    return true;
  };
