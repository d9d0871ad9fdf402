import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleTransactionFailedModal } from '@/store/setters/modals';
import type { OutcomeSource } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';

/** Stands where a failure would be told whose reason nobody has given. */
export const noConfirmation = () => label('no_payment_confirmation', 'We have no confirmation of your payment yet.');

/** Nobody has said how the payment, or the order, went. "Retry" will ask them before it does anything else. */
export const showUnconfirmed =
  (whoKnows: OutcomeSource): AppThunk =>
  (dispatch, getState) => {
    const { payment, ...step } = getState().paymentState.paymentMethodData;
    // The guest has left it: the live orders tell.
    if (!payment) return;
    const message =
      whoKnows === 'order'
        ? label('no_order_confirmation', 'We have no confirmation of your order yet.')
        : noConfirmation();
    dispatch(actionDispatcher('SET_PAYMENT_METHOD_DATA', { ...step, payment, whoKnows }));
    dispatch(toggleTransactionFailedModal({ isVisible: true, message, showTwoButtons: true }));
  };
