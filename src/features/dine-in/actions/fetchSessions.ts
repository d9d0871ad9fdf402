import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { untilAnswered } from '@/api/untilAnswered';
import type { DineInSession } from '@/constants/records/table';
import { usersDineInSession } from '@/shell/launchRefs';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

const askAtStart = untilAnswered();

/**
 * The guest's open sessions at tables; none when the server could not be asked. The start has asked already; later that
 * answer would be old. A table that the staff has settled since the last visit is forgotten: the next code that the guest
 * scans would be held against it.
 */
export const fetchSessions =
  ({ isStart = false } = {}): AppThunk<Promise<DineInSession[] | undefined>> =>
  async (dispatch, getState) => {
    let held = isStart ? usersDineInSession.current : undefined;
    usersDineInSession.current = undefined;
    const ask = () => {
      const answer = held ?? appGetRequest<{ sessions?: DineInSession[] }>(ApiEndpoints.check_user_has_session());
      held = undefined;
      return answer;
    };
    // The guest may sit at a table with an open bill: the start goes on without, and finds out later.
    const isWanted = () => selectIsLoggedIn(getState());
    const reply = await (isStart ? askAtStart(ask, { isWanted }) : ask());
    if (!reply?.success) return undefined;
    const sessions = (reply.data?.sessions ?? []).filter((session) => session?.outlet_table);
    const remembered = getState().applicationState.usersCurrentSessionDetail;
    if (remembered && !sessions.some(({ outlet_table }) => outlet_table.code === remembered)) {
      dispatch(setUsersSessionDetail({ data: null }));
    }
    return sessions;
  };
