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

/** Loads a page of the bills that the guest has paid in the app. Resolves to false when it does not come. */
export const fetchPastBillPayments =
  ({ ordersPageNumberToBeFetched: page }: { ordersPageNumberToBeFetched: number }): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const authToken = selectAuthToken(getState());
    const { pastBillPayments: held, pastBillPaymentsLastPageToFetch: lastPage } = getState().applicationState;
    const isFirst = page === INITIAL_PAGINATION_PAGE_NUMBER;
    const store = (payments: CustomerBillPayment[], last?: number) =>
      dispatch(
        actionDispatcher('FETCH_PAST_BILL_PAYMENTS_SUCCESS', {
          data: payments,
          pastBillPaymentsLastPageToFetch: last,
        }),
      );
    // The last guest's payments are nobody else's.
    if (!authToken) store([]);
    if (!authToken || (!isFirst && lastPage !== undefined && page > lastPage)) return true;

    dispatch(actionDispatcher('FETCH_PAST_BILL_PAYMENTS_REQUEST'));
    const { data } = await appGetRequest<BillPaymentsReply>(ApiEndpoints.get_past_bill_payments(), {
      per_page: PAGINATION_PER_PAGE_DATA_COUNT,
      page,
    });
    const loaded = data && selectAuthToken(getState()) === authToken ? (data.bill_payments?.data ?? []) : undefined;
    if (!loaded) {
      // A later page that is lost costs nothing that is there.
      store(isFirst ? [] : held, isFirst ? undefined : lastPage);
      return false;
    }
    store(
      [...(isFirst ? [] : held), ...loaded].filter(({ paid_at }) => paid_at),
      // Without its number this page counts as the last one: there would be no end to the list.
      data?.bill_payments?.last_page ?? page,
    );
    return true;
  };
