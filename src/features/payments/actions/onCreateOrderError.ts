import { report } from '@/api/report';
import type { ApiFailure } from '@/api/results';
import { getCartErrorsMessages } from '@/features/cart/rules/getCartErrorsMessages';
import { label } from '@/shell/label';
import { showPaymentFailedSheet } from '@/store/setters/modals';
import { selectLanguageId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { cartConflictStatus, showCartConflict, showOrderRefusal } from './showOrderRefusal';

const reasonsOf = ({ error }: ApiFailure) =>
  [error?.data?.message, ...Object.values(error?.data?.errors ?? {})].filter(Boolean).join(',');

/** Shows why the server refused to create the order. */
export const onCreateOrderError =
  (failure: ApiFailure): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (failure.statusCode === cartConflictStatus)
      return dispatch(showCartConflict(failure, label('cart_error', 'cart')));
    const isReasonShown = await dispatch(showOrderRefusal(failure, 'createOrderCartError'));
    if (isReasonShown) return;
    report('createOrderError', failure);
    dispatch(showPaymentFailedSheet(reasonsOf(failure)));
  };

/** Shows why a paid cart can't become an order. Never opens the cart, so that the guest doesn't pay again. */
export const onPaidOrderError =
  (failure: ApiFailure): AppThunk =>
  (dispatch, getState) => {
    const reasons =
      reasonsOf(failure) || getCartErrorsMessages(failure.error?.data?.cart_errors, selectLanguageId(getState()));
    const note = label(
      'cart_is_paid',
      'You have already paid for this cart. Please contact the outlet before you pay again.',
    );
    const message = [reasons, note].filter(Boolean).join('\n\n');
    report('paidOrderError', failure);
    dispatch(showPaymentFailedSheet(message));
  };
