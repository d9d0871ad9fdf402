import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { untilAnswered } from '@/api/untilAnswered';
import type { DineInSession } from '@/constants/records/table';
import { usersDineInSession } from '@/shell/launchRefs';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

const queryUntilAnswered = untilAnswered();

/**
 * Fetches the guest's open sessions at tables. Resolves to `undefined` if the request fails. With `isStart`, uses the
 * request that was sent while the app was starting. Also forgets the guest's last table if it has been settled, because
 * the next scan would otherwise offer to move an order from there.
 */
export const fetchSessions =
  ({ isStart = false } = {}): AppThunk<Promise<DineInSession[] | undefined>> =>
  async (dispatch, getState) => {
    let earlyRequest = isStart ? usersDineInSession.current : undefined;
    usersDineInSession.current = undefined;
    const query = () => {
      const answer =
        earlyRequest ?? appGetRequest<{ sessions?: DineInSession[] }>(ApiEndpoints.check_user_has_session());
      earlyRequest = undefined;
      return answer;
    };
    // At the start, keep trying, because the guest may have an open bill. The start itself waits two seconds at most.
    const isWanted = () => selectIsLoggedIn(getState());
    const reply = await (isStart ? queryUntilAnswered(query, { isWanted }) : query());
    if (!reply?.success) return undefined;
    const sessions = (reply.data?.sessions ?? []).filter((session) => session?.outlet_table);
    const remembered = getState().applicationState.usersCurrentSessionDetail;
    if (remembered && !sessions.some(({ outlet_table }) => outlet_table.code === remembered)) {
      dispatch(setUsersSessionDetail({ data: null }));
    }
    return sessions;
  };
