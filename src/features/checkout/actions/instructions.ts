import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { selectIsCartOutOfSync } from '@/features/cart/selectors/cartSync';
import { readServiceState } from '@/features/menu/selectors/readServiceState';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';

export const INSTRUCTIONS_KEY = 'special_instruction_update';

/** In milliseconds. The guest may leave the text field by pressing a button that sends the cart, so wait for that. */
const TIME_FOR_A_PRESS = 150;

let sendTimer: ReturnType<typeof setTimeout> | undefined;

const sendInstructions = (): AppThunk<Promise<void>> => (dispatch) =>
  dispatch(whileCartIsBusy(INSTRUCTIONS_KEY, () => dispatch(sendLocalCartToServer('SpecialInstructionsInput'))));

/** Call this when the guest leaves the text field, even if they have emptied it. */
export const sendInstructionsLater = (): AppThunk => (dispatch, getState) => {
  if (!getState().cartState.specialInstructions && !selectIsCartOutOfSync(getState())) return;
  clearTimeout(sendTimer);
  sendTimer = setTimeout(() => {
    if (!selectBusyKey(getState())) void dispatch(sendInstructions());
  }, TIME_FOR_A_PRESS);
};

/**
 * Call this before the cart is ordered or paid for, because pressing a button doesn't take the focus from the text
 * field. Resolves to false if the server doesn't have the latest cart. While the outlet or mode is closed, resolves to
 * true without sending anything, because the guest can't order anyway.
 */
export const ensureInstructionsSent = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  clearTimeout(sendTimer);
  if (readServiceState(getState()) !== 'open') return true;
  if (selectIsCartOutOfSync(getState())) await dispatch(sendInstructions());
  return !selectIsCartOutOfSync(getState());
};
