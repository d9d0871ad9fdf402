import type { ApiFailure } from '@/api/client';
import { report } from '@/api/report';
import { label } from '@/shell/label';
import { toggleTransactionFailedModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { showCartConflict, showRefusal } from './showRefusal';

/** Tells why the server made no order of the cart; `otherwise` stands for a reason that it does not give. */
export const onCreateOrderError =
  (failure: ApiFailure, otherwise = ''): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { status, data } = failure.error ?? {};
    if (status === 409) return dispatch(showCartConflict(failure, label('cart_error', 'cart')));
    if (await dispatch(showRefusal(failure, 'createOrderCartError'))) return;

    const reasons = [data?.message, ...Object.values(data?.errors ?? {})].filter(Boolean);
    const message = reasons.join(',') || otherwise;
    report('createOrderError', failure);
    dispatch(toggleTransactionFailedModal({ isVisible: true, message, showTwoButtons: true }));
  };
