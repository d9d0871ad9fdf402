import { intersectionWith } from 'es-toolkit/array/intersectionWith';
import type { OrderRecord } from '@/constants/records/order';
import type { FlowName, Purchase } from '@/constants/records/purchase';
import { isSameId } from '@/constants/serverValues';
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

/** Each function returns true if two purchases of its flow are for the same thing. */
const comparisons: Record<FlowName, (first: Purchase, second: Purchase) => boolean> = {
  // One shared order is enough, because orders may be cancelled or added between two payments.
  table: (first, second) =>
    intersectionWith(first.table?.order_ids ?? [], second.table?.order_ids ?? [], isSameId).length > 0,
  // Compares the outlet, not the amount, which the guest may correct.
  bill: (first, second) => isSameId(first.outlet?.outlet_id, second.outlet?.outlet_id),
  voucher: (first, second) => isSameId(first.voucher?.membership_id, second.voucher?.membership_id),
  // There is only one club membership, and only one cart at a time, whatever is in it.
  club: () => true,
  cart: () => true,
};

export const isSamePurchase = (first: Purchase, second: Purchase) =>
  first.flow === second.flow && comparisons[first.flow](first, second);
