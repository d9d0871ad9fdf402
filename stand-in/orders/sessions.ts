import { readNumber } from '../../src/constants/readNumber.ts';
import type { DineInSessionDetails } from '../../src/constants/records/order.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { sum } from '../money.ts';
import { lookUp, Refusal } from '../route.ts';
import type { World } from '../worlds.ts';
import { allOrders, sentOrder, type StoredOrder } from './orders.ts';
import { isCancelled, isLive } from './steps.ts';

/** Empty if there is no session, or once it is settled. */
const ordersOf = (world: World, sessionId: ServerId | null | undefined) =>
  allOrders(world).filter(({ session }) => session && !session.settled_at && isSameId(session.id, sessionId));

const amountOf = (orders: StoredOrder[]) => sum(orders.map(({ net_total }) => readNumber(net_total)));

const billOf = (orders: StoredOrder[]) => {
  const owed = orders.filter((order) => !isCancelled(order));
  return {
    total_bill: amountOf(owed),
    paid_amount: amountOf(owed.filter(({ paid_at }) => paid_at)),
    to_pay_amount: amountOf(owed.filter(({ paid_at }) => !paid_at)),
  };
};

interface Page {
  /** An empty string means the open session in which the guest has ordered. */
  sessionId: string;
  page: number;
  per_page: number;
}

/** One page of the table's orders, and the bill for all of them. `undefined` if the session isn't open. */
export const sessionDetails = (world: World, { sessionId, page, per_page }: Page): DineInSessionDetails | undefined => {
  const own = world.state.guest.orders.find(({ session }) => session && !session.settled_at);
  const orders = ordersOf(world, sessionId || own?.session?.id);
  const [first] = orders;
  if (!first) return undefined;

  const table = Object.values(world.state.tables).find(({ code }) => code === first.table_code);
  return {
    orders: {
      data: orders.slice((page - 1) * per_page, page * per_page).map(sentOrder),
      last_page: Math.ceil(orders.length / per_page),
    },
    total_orders: orders.length,
    pending_order_count: orders.filter(isLive).length,
    ...billOf(orders),
    table_details: table && { code: table.code, ordering_mode: table.ordering_mode },
  };
};

/** Ends the table's session, as if the staff had cleared the table. */
export const clearTable = (world: World, code: string) => {
  const table = lookUp(world.state.tables, code, 'table');
  for (const { session } of ordersOf(world, table.current_session?.id))
    if (session) session.settled_at = new Date().toISOString();
  table.current_session = null;
  for (const guest of [world.state.guest, ...world.state.otherGuests])
    guest.sessions = guest.sessions.filter(({ outlet_table }) => outlet_table.code !== code);
};

/** Frees the table when its guests are done. Refuses if something still has to be served or paid. */
export const settleSession = (world: World, tableId: number, sessionId: ServerId | null) => {
  const table = Object.values(world.state.tables).find(({ id }) => id === tableId);
  if (!table) throw new Refusal(`There is no table ${tableId}`, 404);
  const orders = ordersOf(world, sessionId);
  if (orders.some(isLive)) throw new Refusal('Some of your dishes are still on their way to the table');
  if (billOf(orders).to_pay_amount > 0) throw new Refusal('The bill of this table is not paid yet');

  clearTable(world, table.code);
};
