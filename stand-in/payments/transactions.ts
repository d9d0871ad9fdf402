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
import { openLine, type Payment, takeMoney } from './books.ts';
import { owedFor, type Thing } from './things.ts';

/** One try to pay, as a gateway keeps it. */
export interface Transaction {
  id: string;
  cart_token: string;
  things: Thing[];
  /** Key of the payment method, once one was chosen. */
  method: string | null;
  /** What the guest, or their bank, has decided on the gateway's page. */
  state: 'open' | 'paid' | 'refused';
  /** How often gateway and platform were asked about it since. */
  asked: { gateway: number; platform: number };
}

/** How gateway and platform behave. Both decide at once unless told otherwise. */
export interface Manners {
  /** So many times the gateway calls a payment PENDING that is decided already; null: for ever. */
  pending: number | null;
  /** The same for the hosted page, whose gateway has no word for it: until then it says that nothing is paid. */
  hostedPending?: number | null;
  /** So many times the platform is asked before it has what was paid for, such as the order of a cart; null: never. */
  unmade: number | null;
}

export interface PaymentsState {
  things: Thing[];
  taken: Payment[];
  transactions: Transaction[];
  bills: StoredBill[];
  manners: Manners;
  /** Gateway methods that are switched off, by their names. */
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
  for (const thing of things) openLine(world, thing);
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

/** The guest pays. A gateway decides once: what comes later changes nothing. */
export const pay = (world: World, transaction: Transaction) => {
  if (transaction.state !== 'open') return;
  transaction.state = 'paid';
  for (const thing of transaction.things) takeMoney(world, thing);
  if (world.state.payments.manners.unmade === 0) deliver(world, transaction);
};

export const refuse = (world: World, transaction: Transaction) => {
  if (transaction.state !== 'open') return;
  transaction.state = 'refused';
  const bills = transaction.things.filter(({ kind }) => kind === 'bill').map(({ id }) => billWith(world, id));
  for (const bill of bills) if (!bill.paid_at) bill.failed_at = new Date().toISOString();
};

/** What a bill brings is the guest's at once, and once only: the platform may be asked again. */
const payBill = ({ state }: World, bill: StoredBill, payment: Partial<StoredBill>) => {
  const { cashback, verification_code } = bill;
  if (!bill.paid_at)
    movePoints(state.guest, 'earned', Number(cashback ?? 0), { verification_code: verification_code ?? undefined });
  Object.assign(bill, payment);
};

const deliverThing = (world: World, { kind, id }: Thing, { method }: Transaction) => {
  const { guest } = world.state;
  const paid_at = new Date().toISOString();
  if (kind === 'cart' && cartWith(world, id).order_id === undefined)
    placeOrder(world, { cartId: id, paymentMethod: method, isPaid: true });
  if (kind === 'order') orderWith(world, id).paid_at = paid_at;
  if (kind === 'bill')
    payBill(world, billWith(world, id), { paid_at, payment_method: { payment_method: method ?? undefined } });
  if (kind === 'tier') joinClub(world, id);
  if (kind === 'pass') Object.assign(guest, { hasVoucherPass: true, passBoughtOn: paid_at.slice(0, 10) });
};

/** The platform does its part: the order is made, the bill marked, the membership begins. */
const deliver = (world: World, transaction: Transaction) => {
  for (const thing of transaction.things) deliverThing(world, thing, transaction);
};

/** Asks the platform for what was paid. It may take its time. */
export const askPlatform = (world: World, transactions: Transaction[]) => {
  const { unmade } = world.state.payments.manners;
  for (const transaction of transactions) {
    if (transaction.state !== 'paid') continue;
    transaction.asked.platform += 1;
    if (unmade !== null && transaction.asked.platform > unmade) deliver(world, transaction);
  }
};

/** Nobody has to ask for it: sooner or later the platform has everything that was paid. */
export const catchUp = (world: World) => {
  for (const transaction of world.state.payments.transactions)
    if (transaction.state === 'paid') deliver(world, transaction);
};

/** What a gateway says when it is asked how a payment went, which it calls pending so many times; null: for ever. */
export const statusOf = ({ state, asked }: Transaction, pending: number | null) => {
  if (state === 'open' || pending === null) return 'PENDING';
  asked.gateway += 1;
  if (asked.gateway <= pending) return 'PENDING';
  return state === 'paid' ? 'TXN_SUCCESS' : 'TXN_FAILURE';
};
