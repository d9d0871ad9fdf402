import type { ServerId } from '../../src/constants/records/values.ts';
import { cartAt } from '../carts/carts.ts';
import { Refusal } from '../route.ts';
import type { Shape } from '../shapes.ts';
import type { World } from '../worlds.ts';
import { billWith, openBill, sentBill } from './bills.ts';
import type { Purchase } from './purchases.ts';

// What the requests of both gateways have in common.

export const cartFields = {
  user_removed_offer_ids: 'list',
  items: 'record',
  use_reward_points: 'boolean',
} as const satisfies Shape;
export const tableFields = { order_ids: 'list' } as const satisfies Shape;
export const billFields = { bill_payment_offer_id: 'number|null?', amount: 'number|text' } as const satisfies Shape;

/** A test card that every bank declines. */
export const declinedCard = '4000000000000002';

export interface PaymentRequest {
  /** `cartId` is only set when the guest pays for a cart. */
  ids: { outletId?: string; cartId?: string };
  body: { [field: string]: unknown };
}

export type Flow = 'cart' | 'table' | 'bill' | 'club' | 'voucher';

/** Reads from a request what the guest pays for. For a restaurant bill, this also creates its record. */
export const purchasesIn: Record<Flow, (world: World, request: PaymentRequest) => Purchase[]> = {
  cart: (world, { ids: { outletId = '', cartId = '' } }) => [
    { kind: 'cart', id: cartAt(world, { outletId, cartId }).cart_id },
  ],
  table: (_, { body }) => {
    const orderIds = body.order_ids as ServerId[];
    if (orderIds.length === 0) throw new Refusal('There is nothing to pay at this table');
    return orderIds.map((id) => ({ kind: 'order', id }));
  },
  bill: (world, { ids, body }) => {
    const offerId = (body.bill_payment_offer_id ?? null) as ServerId | null;
    const { id } = openBill(world, { outletId: Number(ids.outletId), amount: Number(body.amount), offerId });
    return [{ kind: 'bill', id }];
  },
  club: (_, { body }) => [{ kind: 'tier', id: body.club_membership_tier_id as ServerId }],
  voucher: (_, { body }) => [{ kind: 'pass', id: body.membership_id as ServerId }],
};

/** The extra field in responses about a bill. `undefined` for other purchases. */
export const billDetailsOf = (world: World, purchases: Purchase[]) => {
  const bill = purchases.find(({ kind }) => kind === 'bill');
  return bill && { customer_bill_payment_details: sentBill(billWith(world, bill.id)) };
};
