import { setInProcessCartId } from '@/store/setters/cart';
import { setPaymentMethodData } from '@/store/setters/payments';
import type { StartedPayment } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { flowOf } from '../rules/flows';

interface Step<Data> {
  actionName: (data: Data, payment?: StartedPayment) => AppThunk<Promise<unknown>>;
  data: Data;
}

/**
 * Every payment begins here, at the press. What is bought stays as it is now, also when the step is taken again: then
 * `earlier` is what it belongs to.
 */
export const startPayment =
  <Data>(step: Step<Data>, earlier?: StartedPayment): AppThunk<StartedPayment> =>
  (dispatch, getState) => {
    const state = earlier?.state ?? getState();
    // Without the step before: each would hold on to all earlier ones.
    const payment = { state: { ...state, paymentState: { ...state.paymentState, paymentMethodData: {} } } };
    dispatch(setPaymentMethodData({ ...step, payment }));
    // The guest may go on with another copy of the cart: the live orders still know this one.
    if (flowOf(state.paymentState) === 'cart') dispatch(setInProcessCartId(state.cartState.cartId));
    return payment;
  };
