import type { ServerId } from '../../src/constants/records/values.ts';
import { orderWith } from '../orders/orders.ts';
import type { World } from '../worlds.ts';
import { nameOf, ordersOf, owedFor, type Purchase } from './purchases.ts';

/** One successful charge. */
export interface Payment {
  purchase: Purchase;
  amount: number;
  /** Milliseconds since 1970. */
  at: number;
}

export interface BookLine {
  /** For example, "cart 8101". */
  purchase: string;
  owed: number;
  /** The amount of every charge. More than one is a mistake. */
  taken: number[];
  orders: number[];
}

export interface Books {
  lines: BookLine[];
  complaints: string[];
}

/** The only function that charges money. Doesn't prevent double charges, so that the books can report them. */
export const takeMoney = (world: World, purchase: Purchase) => {
  world.state.payments.taken.push({ purchase, amount: owedFor(world, purchase), at: Date.now() });
};

/** Called for everything that guests order or start to pay for. */
export const addToBooks = ({ state }: World, purchase: Purchase) => {
  const { purchases } = state.payments;
  if (!purchases.some((known) => nameOf(known) === nameOf(purchase))) purchases.push(purchase);
};

const takenFor = ({ state }: World, purchase: Purchase) =>
  state.payments.taken.filter((payment) => nameOf(payment.purchase) === nameOf(purchase)).map(({ amount }) => amount);

/**
 * True if the guest still has to pay for the order in cash or at the table, or has already paid for it at the table. In
 * either case, they mustn't also pay for its cart.
 */
const isPaidElsewhere = (world: World, id: ServerId) =>
  !orderWith(world, id).paid_at || takenFor(world, { kind: 'order', id }).length > 0;

const complaintsOf = (world: World, { purchase, owed, taken, orders }: BookLine) => {
  const complaints: string[] = [];
  if (taken.length > 1) complaints.push(`${purchase} was paid ${taken.length} times`);
  for (const amount of taken)
    if (amount !== owed) complaints.push(`${purchase}: ${amount} was charged, but ${owed} was owed`);
  if (orders.length > 1) complaints.push(`${purchase} was ordered ${orders.length} times`);
  if (taken.length === 0) return complaints;

  for (const id of orders)
    if (isPaidElsewhere(world, id))
      complaints.push(`${purchase} was paid online, but order ${id} is also being paid another way`);
  return complaints;
};

/** Compares what guests owe with what they were charged, and complains about every mistake. */
export const booksOf = (world: World): Books => {
  const lines = world.state.payments.purchases.map((purchase) => ({
    purchase: nameOf(purchase),
    owed: owedFor(world, purchase),
    taken: takenFor(world, purchase),
    orders: ordersOf(world, purchase),
  }));
  return { lines, complaints: lines.flatMap((line) => complaintsOf(world, line)) };
};
