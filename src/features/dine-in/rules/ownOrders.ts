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
 * an older copy of the same one. The session of the new table counts as theirs if they ordered before its id was known,
 * or if it began while they sat there, because a friend may have ordered for them.
 */
export const marksAt = (
  { code, current_session: session }: OutletTable,
  previous: ProvisionalTable | null,
  marks: OwnOrders,
): OwnOrders => {
  const previousSession = previous?.current_session?.id;
  // If the guest hasn't ordered in the session where they are, `marks` is left over from earlier visits.
  const valid = previousSession === undefined || hasOrderedIn(marks, previousSession) ? marks : noOrders;
  const { undefined: orderWithoutSession, ...named } = valid;
  const wasFree = previous?.id !== undefined && previous.code === code && !previous.current_session;
  if (session && (orderWithoutSession || wasFree)) return markSession(named, session.id);
  return orderWithoutSession ? named : valid;
};
