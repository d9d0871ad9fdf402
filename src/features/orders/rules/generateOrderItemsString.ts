import type { OrderRecord } from '@/constants/records/order';
import { phrase } from '@/ui/text/phrase';

/** For example "Garlic Naan (2), Cutting Chai (1)". */
export const generateOrderItemsString = ({ cart }: OrderRecord) =>
  cart?.cart_items?.length
    ? cart.cart_items
        .map(({ title, quantity, promotional_quantity }) => phrase`${title} (${quantity || promotional_quantity})`)
        .filter(Boolean)
        .join(', ')
    : 'No items';
