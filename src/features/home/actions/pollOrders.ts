import { delay } from 'es-toolkit/promise/delay';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import { checkOpenCartPayments } from '@/features/payments/actions/checkOpenCartPayments';
import { selectHasOpenCartPayments } from '@/features/payments/selectors/openPayments';
import { selectActiveOrders } from '@/store/slices/orderState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

const PAUSE = 4000;
const PAUSE_WITHOUT_ANSWER = 15_000;

/** Resolves to false if the server didn't answer. Old carts are only checked if `isFirst` is true. */
const refreshOrders =
  (isFirst: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const hadOpenPayments = selectHasOpenCartPayments(getState());
    const [isAnswered] = await Promise.all([
      dispatch(fetchActiveOrders()),
      dispatch(checkOpenCartPayments({ isFirst })),
    ]);
    // If the last paid cart has just become an order, the list of orders may not contain it yet.
    const hasNewOrder = hadOpenPayments && !selectHasOpenCartPayments(getState());
    return hasNewOrder ? dispatch(fetchActiveOrders()) : isAnswered;
  };

/** Reloads the guest's live orders, and checks the payments of carts that haven't become orders yet. */
export const pollOrders =
  (isCurrent: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!selectIsLoggedIn(getState())) return;
    let isFirst = true;
    let isAnswered = false;
    while (isCurrent()) {
      const isAnythingOpen = selectHasOpenCartPayments(getState()) || selectActiveOrders(getState()).length > 0;
      // Once the server has answered that nothing is open, don't ask again until the guest orders or pays.
      if (!isAnswered || isAnythingOpen) {
        isAnswered = await dispatch(refreshOrders(isFirst));
        isFirst = false;
      }
      await delay(isAnswered ? PAUSE : PAUSE_WITHOUT_ANSWER);
    }
  };
