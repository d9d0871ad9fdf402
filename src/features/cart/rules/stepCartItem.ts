import type { CartItems } from '@/constants/records/cart';
import { type CartPart, removeUnits } from './cartUnits';

interface Step extends CartPart {
  existingItems: CartItems;
  isMember: boolean;
}

export const decrementCartScreenItem = ({ existingItems, isMember, ...part }: Step) =>
  removeUnits(existingItems, part, 1, isMember);

/** Removing -1 units adds one, along with its partner. */
export const incrementCartScreenItem = ({ existingItems, isMember, ...part }: Step) =>
  removeUnits(existingItems, part, -1, isMember);
