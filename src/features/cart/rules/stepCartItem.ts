import type { CartItems } from '@/constants/records/cart';
import { type CartPart, takeUnits } from './editCart';

interface Step extends CartPart {
  existingItems: CartItems;
  isMember: boolean;
}

export const decrementCartScreenItem = ({ existingItems, isMember, ...part }: Step) =>
  takeUnits(existingItems, part, 1, isMember);

/** The very reverse of taking one out: whatever an offer couples with the unit comes along. */
export const incrementCartScreenItem = ({ existingItems, isMember, ...part }: Step) =>
  takeUnits(existingItems, part, -1, isMember);
