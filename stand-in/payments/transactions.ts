import { randomUUID } from 'node:crypto';
import { cartWith } from '../carts/carts.ts';
import { sum } from '../money.ts';
import { orderWith } from '../orders/orders.ts';
import { placeOrder } from '../orders/placeOrder.ts';
import { Refusal } from '../route.ts';
import { joinClub } from '../rewards/membership.ts';
import { movePoints } from '../rewards/points.ts';
import type { World } from '../worlds.ts';
import { billWith, type StoredBill } from './bills.ts';
import { addToBooks, type Payment, takeMoney } from './books.ts';
import { owedFor, type Thing } from './things.ts';

/** One attempt to pay, as a gateway stores it. */
export interface Transaction {
  id: string;
  cart_token: string;
  things: Thing[];
  /** Key of the payment method. `null` until the guest has chosen one. */
  method: string | null;
  /** What the guest or their bank has decided. */
  state: 'open' | 'paid' | 'refused';
  /** How often the app has asked the gateway and the platform for the outcome since the decision. */
  asked: { gateway: number; platform: number };
}

/** How long the gateway and the platform take to confirm a payment. By default, both confirm it at once. */
export interface Manners {
  /** How many times the gateway answers "PENDING" after the decision. `null` means always. */
  pending: number | null;
  /** Like `pending`, but for the hosted page, whose gateway answers "Not paid" instead of "PENDING". */
  hostedPending?: number | null;
  /** How often the app asks in vain before the platform creates what was paid for. If `null`, only `catchUp` does. */
  unmade: number | null;
}

export interface PaymentsState {
  things: Thing[];
  taken: Payment[];
  transactions: Transaction[];
  bills: StoredBill[];
  manners: Manners;
  /** Names of the gateway's methods that are switched off, such as "UPI". */
  modesOff: string[];
}

export const newPayments = (): PaymentsState => ({
  things: [],
  taken: [],
  transactions: [],
  bills: [],
  manners: { pending: 0, unmade: 0 },
  modesOff: [],
});

export const openTransaction = (world: World, things: Thing[], method: string | null = null): Transaction => {
  for (const thing of things) addToBooks(world, thing);
  const transaction: Transaction = {
    id: `TXN${randomUUID().slice(0, 8).toUpperCase()}`,
    cart_token: `ORDER${randomUUID().slice(0, 8).toUpperCase()}`,
    things,
    method,
    state: 'open',
    asked: { gateway: 0, platform: 0 },
  };
  world.state.payments.transactions.push(transaction);
  return transaction;
};

export const transactionWith = ({ state }: World, id: unknown): Transaction => {
  const transaction = state.payments.transactions.find((each) => [each.id, each.cart_token].includes(String(id)));
  if (!transaction) throw new Refusal(`There is no transaction ${String(id)}`, 404);
  return transaction;
};

export const amountOf = (world: World, { things }: Transaction) => sum(things.map((thing) => owedFor(world, thing)));

/** Charges the guest, unless the payment was already decided. */
export const pay = (world: World, transaction: Transaction) => {
  if (transaction.state !== 'open') return;
  transaction.state = 'paid';
  for (const thing of transaction.things) takeMoney(world, thing);
  if (world.state.payments.manners.unmade === 0) fulfil(world, transaction);
};

export const refuse = (world: World, transaction: Transaction) => {
  if (transaction.state !== 'open') return;
  transaction.state = 'refused';
  const bills = transaction.things.filter(({ kind }) => kind === 'bill').map(({ id }) => billWith(world, id));
  for (const bill of bills) if (!bill.paid_at) bill.failed_at = new Date().toISOString();
};

/** Adds the cashback only once, because this runs again whenever the app asks for the outcome. */
const markBillPaid = ({ state }: World, bill: StoredBill, payment: Partial<StoredBill>) => {
  const { cashback, verification_code } = bill;
  if (!bill.paid_at)
    movePoints(state.guest, 'earned', Number(cashback ?? 0), { verification_code: verification_code ?? undefined });
  Object.assign(bill, payment);
};

const fulfilThing = (world: World, { kind, id }: Thing, { method }: Transaction) => {
  const { guest } = world.state;
  const paid_at = new Date().toISOString();
  if (kind === 'cart' && cartWith(world, id).order_id === undefined)
    placeOrder(world, { cartId: id, paymentMethod: method, isPaid: true });
  if (kind === 'order') orderWith(world, id).paid_at = paid_at;
  if (kind === 'bill')
    markBillPaid(world, billWith(world, id), { paid_at, payment_method: { payment_method: method ?? undefined } });
  if (kind === 'tier') joinClub(world, id);
  if (kind === 'pass') Object.assign(guest, { hasVoucherPass: true, passBoughtOn: paid_at.slice(0, 10) });
};

/** Creates what was paid for, such as a cart's order. Repeating it is safe. */
const fulfil = (world: World, transaction: Transaction) => {
  for (const thing of transaction.things) fulfilThing(world, thing, transaction);
};

/** Called when the app asks for the outcome. Creates what was paid for once it has asked more than `unmade` times. */
export const fulfilWhenDue = (world: World, transactions: Transaction[]) => {
  const { unmade } = world.state.payments.manners;
  for (const transaction of transactions) {
    if (transaction.state !== 'paid') continue;
    transaction.asked.platform += 1;
    if (unmade !== null && transaction.asked.platform > unmade) fulfil(world, transaction);
  }
};

/** Creates everything that was paid for, because the platform does so in the end even if the app never asks. */
export const catchUp = (world: World) => {
  for (const transaction of world.state.payments.transactions)
    if (transaction.state === 'paid') fulfil(world, transaction);
};

/** Answers "PENDING" until the decision, and `pending` more times after it. `null` means always. */
export const nextGatewayStatus = ({ state, asked }: Transaction, pending: number | null) => {
  if (state === 'open' || pending === null) return 'PENDING';
  asked.gateway += 1;
  if (asked.gateway <= pending) return 'PENDING';
  return state === 'paid' ? 'TXN_SUCCESS' : 'TXN_FAILURE';
};
