import type { ServerId } from '../../src/constants/records/values.ts';
import { orderWith } from '../orders/orders.ts';
import type { World } from '../worlds.ts';
import { nameOf, ordersOf, owedFor, type Thing } from './things.ts';

/** One successful charge. */
export interface Payment {
  thing: Thing;
  amount: number;
  /** Milliseconds since 1970. */
  at: number;
}

export interface BookLine {
  thing: string;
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
export const takeMoney = (world: World, thing: Thing) => {
  world.state.payments.taken.push({ thing, amount: owedFor(world, thing), at: Date.now() });
};

/** Called for everything that guests order or start to pay for. */
export const addToBooks = ({ state }: World, thing: Thing) => {
  const { things } = state.payments;
  if (!things.some((known) => nameOf(known) === nameOf(thing))) things.push(thing);
};

const takenFor = ({ state }: World, thing: Thing) =>
  state.payments.taken.filter((payment) => nameOf(payment.thing) === nameOf(thing)).map(({ amount }) => amount);

/** True if the order is paid in cash or at the table. The guest mustn't pay for its cart as well. */
const isPaidElsewhere = (world: World, id: ServerId) =>
  !orderWith(world, id).paid_at || takenFor(world, { kind: 'order', id }).length > 0;

const complaintsOf = (world: World, { thing, owed, taken, orders }: BookLine) => [
  ...(taken.length > 1 ? [`${thing} was paid ${taken.length} times`] : []),
  ...taken.filter((amount) => amount !== owed).map((amount) => `${thing}: ${amount} was charged, but ${owed} was owed`),
  ...(orders.length > 1 ? [`${thing} was ordered ${orders.length} times`] : []),
  ...(taken.length > 0 ? orders.filter((id) => isPaidElsewhere(world, id)) : []).map(
    (id) => `${thing} was paid online, but order ${id} is also being paid another way`,
  ),
];

/** Compares what guests owe with what they were charged, and complains about every mistake. */
export const booksOf = (world: World): Books => {
  const lines = world.state.payments.things.map((thing) => ({
    thing: nameOf(thing),
    owed: owedFor(world, thing),
    taken: takenFor(world, thing),
    orders: ordersOf(world, thing),
  }));
  return { lines, complaints: lines.flatMap((line) => complaintsOf(world, line)) };
};
