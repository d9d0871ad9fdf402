import type { OrderRecord } from '@/constants/records/order';
import type { FlowName, Purchase } from '@/constants/records/purchase';
import { isOrderCancelled } from '@/features/orders/rules/orderStatus';

/** Of a table: what nobody has paid yet. */
export const openOrderIds = (orders: OrderRecord[]) =>
  orders
    .filter((order) => !order.paid_at && !isOrderCancelled(order))
    .map(({ order_id }) => order_id)
    .filter(Boolean);

/** A cart is paid by the server's copy of it: a link to the ways to pay may come before there is one. */
export const lacksCart = ({ flow, cartId }: Purchase) => flow === 'cart' && !cartId;

/**
 * Whoever pays for two things that have a name in common pays twice. There is but one cart at a time, whatever is in it,
 * and one membership of the club.
 */
const namesOf: Record<FlowName, (purchase: Purchase) => unknown[]> = {
  // Some of the table's orders may be cancelled meanwhile, and others join its bill.
  table: ({ table }) => table?.order_ids ?? [],
  // Its sum may be corrected.
  bill: ({ outlet }) => [outlet?.outlet_id],
  club: () => ['club'],
  voucher: ({ voucher }) => [voucher?.membership_id],
  cart: () => ['cart'],
};

export const isSamePurchase = (one: Purchase, other: Purchase) => {
  const names = namesOf[one.flow](one).map(String);
  return one.flow === other.flow && namesOf[other.flow](other).some((name) => names.includes(String(name)));
};
