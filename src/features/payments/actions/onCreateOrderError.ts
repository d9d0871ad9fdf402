import type { ApiFailure } from '@/api/client';
import { report } from '@/api/report';
import { label } from '@/shell/label';
import { toggleTransactionFailedModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { showCartConflict, showRefusal } from './showRefusal';
import { noConfirmation } from './showUnconfirmed';

const paidNote = () =>
  label(
    'cart_is_paid',
    'You have already paid for this cart. Please talk to the outlet about your money before you pay again.',
  );

/** Tells why the server made no order of the cart. Who has paid for it must not be led to pay once more. */
export const onCreateOrderError =
  (failure: ApiFailure, { isPaid = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { status, data } = failure.error ?? {};
    const note = isPaid ? paidNote() : '';
    if (status === 409) return dispatch(showCartConflict(failure, label('cart_error', 'cart'), note));
    if (await dispatch(showRefusal(failure, 'createOrderCartError', note))) return;

    const reasons = [data?.message, ...Object.values(data?.errors ?? {})].filter(Boolean);
    const message = reasons.join(',') || (isPaid ? noConfirmation() : '');
    report('createOrderError', failure);
    dispatch(toggleTransactionFailedModal({ isVisible: true, message, showTwoButtons: true }));
  };
