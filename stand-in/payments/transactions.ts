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
import { owedFor, type Purchase } from './purchases.ts';

/** One attempt to pay, as a gateway stores it. */
export interface Transaction {
  id: string;
  cart_token: string;
  purchases: Purchase[];
  /** Key of the payment method. `null` until the guest has chosen one. */
  method: string | null;
  /** What the guest or their bank has decided. */
  state: 'open' | 'paid' | 'refused';
  /** How many times the app has asked the gateway and the platform for the outcome since the decision. */
  asked: { gateway: number; platform: number };
}

/**
 * How many times the app asks in vain before a payment is confirmed. Without a number, payments are never confirmed.
 * Tests remove a number by setting it to `null`.
 */
export interface ConfirmAfter {
  /** How many times the gateway still answers "PENDING" after the guest has paid. */
  gateway?: number;
  /** How many times the hosted page's gateway still answers "Not paid" after the guest has paid. */
  hostedGateway?: number;
  /** How many times the app asks in vain before the platform creates what was paid for. `catchUp` doesn't wait. */
  platform?: number;
}

export interface PaymentsState {
  purchases: Purchase[];
  taken: Payment[];
  transactions: Transaction[];
  bills: StoredBill[];
  confirmAfter: ConfirmAfter;
  /** Names of the gateway's methods that are switched off, such as "UPI". */
  modesOff: string[];
}

export const newPayments = (): PaymentsState => ({
  purchases: [],
  taken: [],
  transactions: [],
  bills: [],
  confirmAfter: { gateway: 0, hostedGateway: 0, platform: 0 },
  modesOff: [],
});

export const openTransaction = (world: World, purchases: Purchase[], method: string | null = null): Transaction => {
  for (const purchase of purchases) addToBooks(world, purchase);
  const transaction: Transaction = {
    id: `TXN${randomUUID().slice(0, 8).toUpperCase()}`,
    cart_token: `ORDER${randomUUID().slice(0, 8).toUpperCase()}`,
    purchases,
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

export const amountOf = (world: World, { purchases }: Transaction) =>
  sum(purchases.map((purchase) => owedFor(world, purchase)));

/** Charges the guest, unless the payment was already decided. */
export const pay = (world: World, transaction: Transaction) => {
  if (transaction.state !== 'open') return;
  transaction.state = 'paid';
  for (const purchase of transaction.purchases) takeMoney(world, purchase);
  if (world.state.payments.confirmAfter.platform === 0) fulfil(world, transaction);
};

export const refuse = (world: World, transaction: Transaction) => {
  if (transaction.state !== 'open') return;
  transaction.state = 'refused';
  const bills = transaction.purchases.filter(({ kind }) => kind === 'bill').map(({ id }) => billWith(world, id));
  for (const bill of bills) if (!bill.paid_at) bill.failed_at = new Date().toISOString();
};

/** Adds the cashback only once, because this runs again whenever the app asks for the outcome. */
const markBillPaid = ({ state }: World, bill: StoredBill, payment: Partial<StoredBill>) => {
  const { cashback, verification_code } = bill;
  if (!bill.paid_at)
    movePoints(state.guest, 'earned', Number(cashback ?? 0), { verification_code: verification_code ?? undefined });
  Object.assign(bill, payment);
};

const fulfilPurchase = (world: World, { kind, id }: Purchase, { method }: Transaction) => {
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
  for (const purchase of transaction.purchases) fulfilPurchase(world, purchase, transaction);
};

/** Called when the app asks for the outcome. Creates what was paid for once the app has asked often enough. */
export const fulfilWhenDue = (world: World, transactions: Transaction[]) => {
  const { platform = Infinity } = world.state.payments.confirmAfter;
  for (const transaction of transactions) {
    if (transaction.state !== 'paid') continue;
    transaction.asked.platform += 1;
    if (transaction.asked.platform > platform) fulfil(world, transaction);
  }
};

/** Creates everything that was paid for, because the platform does so in the end even if the app never asks. */
export const catchUp = (world: World) => {
  for (const transaction of world.state.payments.transactions)
    if (transaction.state === 'paid') fulfil(world, transaction);
};

/** Returns the payment's status. After the guest has decided, the first `timesInVain` calls still return "PENDING". */
export const nextGatewayStatus = ({ state, asked }: Transaction, timesInVain = Infinity) => {
  if (state === 'open') return 'PENDING';
  asked.gateway += 1;
  if (asked.gateway <= timesInVain) return 'PENDING';
  return state === 'paid' ? 'TXN_SUCCESS' : 'TXN_FAILURE';
};
