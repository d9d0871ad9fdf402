import type { OutletTable, ProvisionalTable } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';

/**
 * The sessions at tables in which the guest has ordered, by their ids. The first order opens a session: until the table is
 * loaded anew, its mark stands under a missing id. Phones have that stored.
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
 * What the marks are once the server has told of a table, while the guest holds one. Orders of another session say nothing
 * about this one. Where they have ordered before it had an id, it is theirs; so is one that has begun while they sat there,
 * for a friend may have ordered for them. Not every table has one.
 */
export const marksAt = (
  { code, current_session: session }: OutletTable,
  held: ProvisionalTable | null,
  marks: OwnOrders,
): OwnOrders => {
  const before = held?.current_session?.id;
  const kept = before === undefined || hasOrderedIn(marks, before) ? marks : noOrders;
  const { undefined: unnamed, ...named } = kept;
  const hasBegun = session && held?.id !== undefined && held.code === code && !held.current_session;
  if (!unnamed && !hasBegun) return kept;
  return session ? markSession(named, session.id) : named;
};
