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
  const before = previous?.current_session?.id;
  const kept = before === undefined || hasOrderedIn(marks, before) ? marks : noOrders;
  const { undefined: unnamed, ...named } = kept;
  const hasBegun = session && previous?.id !== undefined && previous.code === code && !previous.current_session;
  if (!unnamed && !hasBegun) return kept;
  return session ? markSession(named, session.id) : named;
};
