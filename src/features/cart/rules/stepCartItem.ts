import type { CartItems } from '@/constants/records/cart';
import type { CartLinePath } from '@/store/slices/modals/itemModals';
import { changeQuantity } from './cartUnits';

interface Step extends CartLinePath {
  existingItems: CartItems;
  isMember: boolean;
}

export const decrementCartScreenItem = ({ existingItems, isMember, ...line }: Step) =>
  changeQuantity(existingItems, line, -1, isMember);

export const incrementCartScreenItem = ({ existingItems, isMember, ...line }: Step) =>
  changeQuantity(existingItems, line, 1, isMember);
