import type { OrderRecord } from '@/constants/records/order';
import { ifKnown } from '@/ui/text/ifKnown';

/** For example "Garlic Naan (2), Cutting Chai (1)". */
export const generateOrderItemsString = ({ cart }: OrderRecord) =>
  cart?.cart_items?.length
    ? cart.cart_items
        .map(({ title, quantity, promotional_quantity }) => ifKnown`${title} (${quantity || promotional_quantity})`)
        .filter(Boolean)
        .join(', ')
    : 'No items';
