import type { ApiFailure } from '@/api/client';
import { report } from '@/api/report';
import { getCartErrorsMessages } from '@/features/cart/rules/getCartErrorsMessages';
import { label } from '@/shell/label';
import { showFailedSheet } from '@/store/setters/modals';
import { selectLanguageId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { showCartConflict, showRefusal } from './showRefusal';

const reasonsOf = ({ error }: ApiFailure) =>
  [error?.data?.message, ...Object.values(error?.data?.errors ?? {})].filter(Boolean).join(',');

/** Tells why the server made no order of the cart. */
export const onCreateOrderError =
  (failure: ApiFailure): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (failure.error?.status === 409) return dispatch(showCartConflict(failure, label('cart_error', 'cart')));
    if (await dispatch(showRefusal(failure, 'createOrderCartError'))) return;
    report('createOrderError', failure);
    dispatch(showFailedSheet(reasonsOf(failure)));
  };

/** The same for a cart that is paid for, and has left the phone: the guest must not be led to pay once more. */
export const onPaidOrderError =
  (failure: ApiFailure): AppThunk =>
  (dispatch, getState) => {
    const reasons =
      reasonsOf(failure) || getCartErrorsMessages(failure.error?.data?.cart_errors, selectLanguageId(getState()));
    const note = label(
      'cart_is_paid',
      'You have already paid for this cart. Please talk to the outlet about your money before you pay again.',
    );
    const message = [reasons, note].filter(Boolean).join('\n\n');
    report('paidOrderError', failure);
    dispatch(showFailedSheet(message));
  };
