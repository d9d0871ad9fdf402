import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { selectIsCartOutOfSync } from '@/features/cart/selectors/wantedCart';
import { readServiceState } from '@/features/menu/selectors/readServiceState';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';

export const INSTRUCTIONS_KEY = 'special_instruction_update';

/** The press that takes the focus away may send the cart by itself, with the instructions. */
const TIME_FOR_A_PRESS = 150;

let leaving: ReturnType<typeof setTimeout> | undefined;

const sendInstructions = (): AppThunk<Promise<void>> => (dispatch) =>
  dispatch(whileCartIsBusy(INSTRUCTIONS_KEY, () => dispatch(sendLocalCartToServer('SpecialInstructionsInput'))));

/** The guest has left the field: the kitchen has to know, also when the text is gone. */
export const sendInstructionsLater = (): AppThunk => (dispatch, getState) => {
  if (!getState().cartState.specialInstructions && !selectIsCartOutOfSync(getState())) return;
  clearTimeout(leaving);
  leaving = setTimeout(() => {
    if (!selectBusyKey(getState())) void dispatch(sendInstructions());
  }, TIME_FOR_A_PRESS);
};

/**
 * Before an order is made or paid: a button does not take the focus from the field. Answers whether the server knows
 * the cart with them now. Where nothing can be ordered nobody has to: the button says that by itself.
 */
export const ensureInstructionsSent = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  clearTimeout(leaving);
  if (readServiceState(getState()) !== 'open') return true;
  if (selectIsCartOutOfSync(getState())) await dispatch(sendInstructions());
  return !selectIsCartOutOfSync(getState());
};
