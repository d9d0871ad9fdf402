import type { CartItems } from '@/constants/records/cart';
import type { ServerId } from '@/constants/records/values';

/** For the offers that the server suggests. */
export const categoryIdsOf = (items: CartItems): ServerId[] =>
  Object.values(items).flatMap(({ itemCategory }) => itemCategory?.category_id ?? itemCategory?.parent_id ?? []);
