import { actionDispatcher } from '../actionDispatcher';

/** `cartId` is the id of the cart that the guest is trying to order. */
export const setInProcessCartId = (cartId: number | null) => actionDispatcher('IN_PROCESS_CART_ID', cartId);

export const setCartIdForTransactionInitiated = ({ cartId }: { cartId: number | null }) =>
  actionDispatcher('SET_CART_ID_FOR_INITIATED_TRANSACTION', cartId);

export const setIsCartUpdating = (isUpdating: boolean) => actionDispatcher('SET_IS_CART_UPDATING', isUpdating);

export const setSpecialInstruction = (instructions: string) =>
  actionDispatcher('SET_SPECIAL_INSTRUCTION', instructions);

/** Only stores the guest's choice. The server gets it the next time the cart is sent. */
export const setUseRewardsPoints = (isWanted: boolean) => actionDispatcher('SET_USE_REWARDS_POINTS', isWanted);

export const setIsCashBackApplied = (isApplied: boolean) => actionDispatcher('IS_CASHBACK_APPLIED', isApplied);
