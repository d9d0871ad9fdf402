import type { OutletTable, ProvisionalTable } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';

/**
 * The table sessions in which the guest, or a friend at their table, has ordered. The keys are the ids of the sessions.
 * Phones store this format, so don't change it.
 */
interface OrderedSessions {
  [sessionId: string]: object;
}

/** The key for a session whose id isn't known yet, because the guest has just placed its first order. */
const NEW_SESSION = 'undefined';

const keyOf = (sessionId: ServerId = NEW_SESSION) => String(sessionId);

export const noOrderedSessions: OrderedSessions = {};

export const hasOrderedIn = (sessions: OrderedSessions, sessionId: ServerId | undefined) =>
  Object.hasOwn(sessions, keyOf(sessionId));

export const addOrderedSession = (sessions: OrderedSessions, sessionId: ServerId | undefined): OrderedSessions =>
  hasOrderedIn(sessions, sessionId) ? sessions : { ...sessions, [keyOf(sessionId)]: {} };

/** Call this when a table has loaded. `tableBefore` is the guest's previous table or an older copy of the same one. */
export const updateOrderedSessions = (
  sessions: OrderedSessions,
  tableBefore: ProvisionalTable | null,
  { code, current_session: session }: OutletTable,
): OrderedSessions => {
  // For example, the guest ordered last week, but hasn't ordered at today's table. Forget last week's session.
  const sessionBefore = tableBefore?.current_session?.id;
  if (sessionBefore !== undefined && !hasOrderedIn(sessions, sessionBefore)) return noOrderedSessions;

  const { [NEW_SESSION]: newSession, ...knownSessions } = sessions;
  if (newSession) {
    // The guest has just placed the table's first order, and the server now sends the id of the session.
    if (session) return addOrderedSession(knownSessions, session.id);
    // The staff has settled the bill already. Forget the order. Otherwise, the guest would seem to have ordered in the
    // next party's session.
    return knownSessions;
  }

  // A session that began while the guest sat at the free table is theirs, because a friend may have ordered for them.
  const wasAtFreeTable = tableBefore?.id !== undefined && tableBefore.code === code && !tableBefore.current_session;
  if (session && wasAtFreeTable) return addOrderedSession(knownSessions, session.id);

  // Nothing has changed, or the guest has moved to another table.
  return sessions;
};
