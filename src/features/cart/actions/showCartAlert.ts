import { delay } from 'es-toolkit/promise/delay';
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

/** Resolves once the guest has pressed OK and `onPressOk` has finished. */
const showAndWait = async ({ title = label('cart_error', 'cart'), message, wait, onPressOk }: CartAlert) => {
  if (wait) await delay(wait);
  await new Promise<void>((resolve) => showAppAlert({ title, message, onPressOk: resolve }));
  await onPressOk?.();
};

/**
 * Shows an alert about the cart. If the cart is busy, it stays busy until the guest has pressed OK and `onPressOk` has
 * finished. If `onPressOk` fails, the cart is marked as not sent.
 */
export const showCartAlert =
  (alert: CartAlert): AppThunk =>
  (dispatch, getState) => {
    const show = () =>
      showAndWait(alert).catch((error) => {
        report('showCartAlert', error);
        dispatch(actionDispatcher('UPDATE_CART_ERROR'));
      });
    const busyKey = selectBusyKey(getState());
    if (busyKey) void dispatch(whileCartIsBusy(busyKey, show, { isBlocking: false }));
    else void show();
  };
