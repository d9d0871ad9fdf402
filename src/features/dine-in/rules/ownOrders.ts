import type { OutletTable, ProvisionalTable } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';

/**
 * The keys are the ids of the table sessions in which the guest, or a friend at their table, has ordered. A new order
 * is stored under the key "undefined" until its session's id is known. Phones store this format, so don't change it.
 */
interface OwnOrders {
  [sessionId: string]: object;
}

export const noOrders: OwnOrders = {};

export const hasOrderedIn = (marks: OwnOrders, sessionId: ServerId | undefined) =>
  Object.hasOwn(marks, String(sessionId));

export const markSession = (marks: OwnOrders, sessionId: ServerId | undefined): OwnOrders =>
  hasOrderedIn(marks, sessionId) ? marks : { ...marks, [String(sessionId)]: {} };

/**
 * Updates the guest's sessions when the server has sent a table. `previous` is the table that was stored before, often
 * an older copy of the same one.
 */
export const ownOrdersAt = (
  { code, current_session: session }: OutletTable,
  previous: ProvisionalTable | null,
  marks: OwnOrders,
): OwnOrders => {
  const previousSession = previous?.current_session?.id;
  // If the guest hasn't ordered in the session where they are, the marks are from earlier visits.
  const isOutdated = previousSession !== undefined && !hasOrderedIn(marks, previousSession);
  const valid = isOutdated ? noOrders : marks;
  const { undefined: orderWithoutSession, ...ordersInSessions } = valid;
  // A session that began while the guest sat there is theirs, because a friend may have ordered for them.
  const wasFree = previous?.id !== undefined && previous.code === code && !previous.current_session;
  if (session && (orderWithoutSession || wasFree)) return markSession(ordersInSessions, session.id);
  // If nothing has changed, return the same object, because the phone would store a new one again.
  return orderWithoutSession ? ordersInSessions : valid;
};
