import type { ServerId } from '../../src/constants/records/values.ts';
import { orderWith } from '../orders/orders.ts';
import type { World } from '../worlds.ts';
import { nameOf, ordersOf, owedFor, type Thing } from './things.ts';

/** Money that has moved. */
export interface Payment {
  thing: Thing;
  amount: number;
  /** When it was taken, in milliseconds since 1970. */
  at: number;
}

export interface BookLine {
  thing: string;
  owed: number;
  /** Each time that money was taken for it. */
  taken: number[];
  orders: number[];
}

export interface Books {
  lines: BookLine[];
  complaints: string[];
}

/** The only place where money moves. It protects nobody: whoever charges twice finds it written down here. */
export const takeMoney = (world: World, thing: Thing) => {
  world.state.payments.taken.push({ thing, amount: owedFor(world, thing), at: Date.now() });
};

/** Begins the line of something that is about to be paid or ordered. */
export const openLine = ({ state }: World, thing: Thing) => {
  const { things } = state.payments;
  if (!things.some((known) => nameOf(known) === nameOf(thing))) things.push(thing);
};

const takenFor = ({ state }: World, thing: Thing) =>
  state.payments.taken.filter((payment) => nameOf(payment.thing) === nameOf(thing)).map(({ amount }) => amount);

/** An order that is paid in cash, or was paid at its table: nobody should have paid for its cart as well. */
const isPaidElsewhere = (world: World, id: ServerId) =>
  !orderWith(world, id).paid_at || takenFor(world, { kind: 'order', id }).length > 0;

const complaintsOf = (world: World, { thing, owed, taken, orders }: BookLine) => [
  ...(taken.length > 1 ? [`${thing} was paid ${taken.length} times`] : []),
  ...taken.filter((amount) => amount !== owed).map((amount) => `${thing}: ${amount} was taken where ${owed} is owed`),
  ...(orders.length > 1 ? [`${thing} was ordered ${orders.length} times`] : []),
  ...(taken.length > 0 ? orders.filter((id) => isPaidElsewhere(world, id)) : []).map(
    (id) => `${thing} was paid online, and order ${id} is paid otherwise as well`,
  ),
];

/** For everything that anybody has begun to pay or ordered: what is owed, what was taken, what became of it. */
export const booksOf = (world: World): Books => {
  const lines = world.state.payments.things.map((thing) => ({
    thing: nameOf(thing),
    owed: owedFor(world, thing),
    taken: takenFor(world, thing),
    orders: ordersOf(world, thing),
  }));
  return { lines, complaints: lines.flatMap((line) => complaintsOf(world, line)) };
};
