import { actionDispatcher } from '../actionDispatcher';
import { ActionTypes } from '../actionTypes';

/** Takes the server's copy of the cart that is becoming an order. */
export const setInProcessCartId = (cartId: number | null) => actionDispatcher(ActionTypes.IN_PROCESS_CART_ID, cartId);

export const setCartIdForTransactionInitiated = ({ cartId }: { cartId: number | null }) =>
  actionDispatcher(ActionTypes.SET_CART_ID_FOR_INITIATED_TRANSACTION, cartId);

export const setIsCartUpdating = (isUpdating: boolean) =>
  actionDispatcher(ActionTypes.SET_IS_CART_UPDATING, isUpdating);

export const setSpecialInstruction = (instructions: string) =>
  actionDispatcher(ActionTypes.SET_SPECIAL_INSTRUCTION, instructions);

/** What the guest wants; the server hears of it with the next send. */
export const setUseRewardsPoints = (isWanted: boolean) =>
  actionDispatcher(ActionTypes.SET_USE_REWARDS_POINTS, isWanted);

export const setIsCashBackApplied = (isApplied: boolean) =>
  actionDispatcher(ActionTypes.IS_CASHBACK_APPLIED, isApplied);
