import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { DineInSession } from '@/constants/records/table';
import { usersDineInSession } from '@/shell/launchRefs';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import type { AppThunk } from '@/store/thunk';

/**
 * The guest's open sessions at tables; none when the server could not be asked. The start has asked already; later that
 * answer would be old. A table that the staff has settled since the last visit is forgotten: the next code that the guest
 * scans would be held against it.
 */
export const fetchSessions =
  ({ isStart = false } = {}): AppThunk<Promise<DineInSession[] | undefined>> =>
  async (dispatch, getState) => {
    const held = isStart ? usersDineInSession.current : undefined;
    usersDineInSession.current = undefined;
    const { success, data } = await (held ??
      appGetRequest<{ sessions?: DineInSession[] }>(ApiEndpoints.check_user_has_session()));
    if (!success) return undefined;
    const sessions = (data?.sessions ?? []).filter((session) => session?.outlet_table);
    const remembered = getState().applicationState.usersCurrentSessionDetail;
    if (remembered && !sessions.some(({ outlet_table }) => outlet_table.code === remembered)) {
      dispatch(setUsersSessionDetail({ data: null }));
    }
    return sessions;
  };
