import { report } from '@/api/report';
import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { isOnCartRoute } from '../selectors/isOnCartRoute';
import { showCartAlert } from './showCartAlert';

const ALERT_DELAY_MS = 700;

interface Failure {
  error: unknown;
  /** Name of the function that failed. */
  function: string;
}

/** Handles unexpected errors in cart actions. The guest can't order until the cart has been sent again. */
export const onCartUpdateException =
  ({ error, function: operation }: Failure): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const message = label('update_cart_error', 'unable to update the cart, try again later.');
    if (isOnCartRoute()) dispatch(showCartAlert({ message, wait: ALERT_DELAY_MS }));
    dispatch(actionDispatcher('UPDATE_CART_ERROR', message));
    dispatch(actionDispatcher('IS_RIDER_UNAVAILABLE', true));
    report('cartUpdateException', error, { function: operation });
  };
