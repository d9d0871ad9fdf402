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
  // If nobody has ordered in the session where the guest was, the stored sessions are from earlier visits.
  const sessionBefore = tableBefore?.current_session?.id;
  if (sessionBefore !== undefined && !hasOrderedIn(sessions, sessionBefore)) return noOrderedSessions;

  const { [NEW_SESSION]: newSession, ...knownSessions } = sessions;
  if (!session) {
    // The new session is over already. If it stayed here, the next party's session would be mistaken for it.
    return newSession ? knownSessions : sessions;
  }
  // A session that began while the guest sat at the free table is theirs, because a friend may have ordered for them.
  const wasAtFreeTable = tableBefore?.id !== undefined && tableBefore.code === code && !tableBefore.current_session;
  return newSession || wasAtFreeTable ? addOrderedSession(knownSessions, session.id) : sessions;
};
