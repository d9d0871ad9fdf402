import type { OrderRecord } from '@/constants/records/order';

/** "Garlic Naan (2), Cutting Chai (1)" */
export const generateOrderItemsString = ({ cart }: OrderRecord) =>
  cart?.cart_items?.length
    ? cart.cart_items
        .map(({ title, quantity, promotional_quantity }) => `${title} (${quantity || promotional_quantity})`)
        .join(', ')
    : 'No items';
