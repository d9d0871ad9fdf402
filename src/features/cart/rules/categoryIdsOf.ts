import type { CartItems } from '@/constants/records/cart';
import type { ServerId } from '@/constants/records/values';

/** The server suggests offers for these categories. */
export const categoryIdsOf = (items: CartItems): ServerId[] =>
  Object.values(items).flatMap(({ itemCategory }) => itemCategory?.category_id ?? itemCategory?.parent_id ?? []);
