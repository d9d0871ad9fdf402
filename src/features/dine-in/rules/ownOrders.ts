import type { OutletTable, ProvisionalTable } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';

/**
 * Contains the ids of the table sessions in which the guest has ordered. An order that opens a session is stored under
 * the key "undefined" until the session's id is known. Phones have stored this format, so don't change it.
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
 * Updates the guest's sessions when the server has sent a table. `previous` is the table that they had before. The new
 * table's session counts as theirs if they ordered before it had an id, or if it began while they sat there, because a
 * friend may have ordered for them.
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
