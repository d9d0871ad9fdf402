import type { OrderRecord } from '@/constants/records/order';
import type { FlowName, Purchase } from '@/constants/records/purchase';
import { isOrderCancelled } from '@/features/orders/rules/orderStatus';

export const unpaidOrderIds = (orders: OrderRecord[]) =>
  orders
    .filter((order) => !order.paid_at && !isOrderCancelled(order))
    .map(({ order_id }) => order_id)
    .filter(Boolean);

/**
 * True if the server has no cart to pay for. The cart may just have become an order, or a link may have opened the
 * payment methods without one.
 */
export const lacksCart = ({ flow, cartId }: Purchase) => flow === 'cart' && !cartId;

/**
 * What identifies a purchase. If two payments of the same flow share a key, they are for the same thing. All carts have
 * the same key, because there is only one at a time, whatever is in it.
 */
const keysOf: Record<FlowName, (purchase: Purchase) => unknown[]> = {
  // One shared order is enough, because orders may be cancelled or added between two payments.
  table: ({ table }) => table?.order_ids ?? [],
  // Compares the outlet, not the amount, which the guest may correct.
  bill: ({ outlet }) => [outlet?.outlet_id],
  club: () => ['club'],
  voucher: ({ voucher }) => [voucher?.membership_id],
  cart: () => ['cart'],
};

export const isSamePurchase = (one: Purchase, other: Purchase) => {
  const keys = keysOf[one.flow](one).map(String);
  return one.flow === other.flow && keysOf[other.flow](other).some((key) => keys.includes(String(key)));
};
