import { report } from '@/api/report';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';
import { whileCartIsBusy } from './whileCartIsBusy';

interface CartAlert {
  title?: string;
  message?: string;
  /** Delay in milliseconds. */
  wait?: number;
  onPressOk?: () => unknown;
}

/**
 * Shows an alert about the cart. If the cart is busy, it stays busy until the guest has pressed OK and `onPressOk` has
 * finished. If `onPressOk` fails, the cart counts as not sent.
 */
export const showCartAlert =
  ({ title = label('cart_error', 'cart'), message, wait, onPressOk }: CartAlert): AppThunk =>
  (dispatch, getState) => {
    const answered = new Promise<void>((resolve) => {
      const answer = async () => {
        try {
          await onPressOk?.();
        } catch (error) {
          report('showCartAlert', error);
          dispatch(actionDispatcher('UPDATE_CART_ERROR'));
        }
        resolve();
      };
      const show = () => showAppAlert({ title, message, onPressOk: () => void answer() });
      if (wait) setTimeout(show, wait);
      else show();
    });
    const busyKey = selectBusyKey(getState());
    if (busyKey) void dispatch(whileCartIsBusy(busyKey, () => answered, { isBlocking: false }));
  };
