import { isEqual } from 'es-toolkit/predicate/isEqual';
import type { CartItems } from '@/constants/records/cart';
import type { ProvisionalTable } from '@/constants/records/table';
import { selectSelectedModeKey, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectCartId, selectCartItems } from '@/store/slices/cartState';
import { selectIsPlacingOrder } from '@/store/slices/orderState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { type Units, unitsOf } from '../rules/unitsOf';
import { afterWaiting } from './waitWhile';

/** A cart on its way to the server, with what the guest had on the phone when it left. */
export interface CartSend {
  number: number;
  /** The outlet and the ordering mode that price it. */
  place: string;
  cartId: number | null;
  units: Units;
  usesRewardPoints: boolean;
  /** The one that the guest was giving up for another. */
  tableBefore?: ProvisionalTable | null;
}

const sends = { started: 0, applied: 0 };

/** What changes the server's copy just now. */
const running = { sends: 0, offerChanges: 0 };

/**
 * Runs a change of the server's copy, once nothing else changes it that this one would undo there. Sends may overlap:
 * their numbers settle the answers. What runs waits for no other change, or each would wait for the other.
 */
export const inTurn = <Result>(
  kind: keyof typeof running,
  change: () => Promise<Result>,
): AppThunk<Promise<Result>> => {
  const isHeldUp = (state: RootState) =>
    selectIsPlacingOrder(state) || running.offerChanges > 0 || (kind === 'offerChanges' && running.sends > 0);
  return afterWaiting(isHeldUp, async () => {
    running[kind] += 1;
    try {
      return await change();
    } finally {
      running[kind] -= 1;
    }
  });
};

const selectPlace = (state: RootState) => `${selectSelectedOutlet(state)?.outlet_id} ${selectSelectedModeKey(state)}`;

export const startCartSend = (): AppThunk<CartSend> => (_, getState) => {
  const state = getState();
  return {
    number: ++sends.started,
    place: selectPlace(state),
    cartId: selectCartId(state),
    units: unitsOf(selectCartItems(state)),
    usesRewardPoints: state.cartState.useRewardsPointsForCart,
    tableBefore: state.applicationState.previouslyScannedTable,
  };
};

/** A later send has left since. Its answer says more. */
export const isFollowed = ({ number }: CartSend) => number < sends.started;

/**
 * The answer to a later send is in place already. The server may have taken the two in the order of their answers: then
 * it is left with the older cart.
 */
export const isOvertaken = ({ number }: CartSend) => number < sends.applied;

/** The guest has gone on to another outlet or ordering mode, where the same dishes cost something else. */
export const hasMoved = ({ place }: CartSend, state: RootState) => place !== selectPlace(state);

/**
 * Whether an answer still counts: not when that of a later send is in place, and not when the cart that it is about has
 * been emptied. Its id would bring an old order back to life.
 */
export const doesCount = (send: CartSend, state: RootState) => {
  const { cartId, units } = send;
  const isEmptied = Object.keys(units).length > 0 && Object.keys(selectCartItems(state)).length === 0;
  const isForgotten = cartId !== null && selectCartId(state) === null;
  return !isOvertaken(send) && !isEmptied && !isForgotten;
};

/** To be told right before an answer is written. */
export const claimCart = ({ number }: CartSend) => {
  sends.applied = number;
};

/** Whether the guest has changed nothing meanwhile: only then are the lines of an answer the newest. */
export const hasSameUnits = (units: Units, cartItems: CartItems) => isEqual(units, unitsOf(cartItems));
