import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { untilAnsweredOrReplaced } from '@/api/untilAnsweredOrReplaced';
import type { DineInSession } from '@/constants/records/table';
import { usersDineInSession } from '@/shell/launchRefs';
import { setUsersSessionDetail } from '@/store/setters/dineIn';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** Retries until the server answers. If this is called again in the meantime, the older call gives up. */
const retryUntilAnswered = untilAnsweredOrReplaced();

/** At launch, uses the request that was sent while the app was loading, but only once. */
const querySessions = (isStart: boolean) => {
  const earlyRequest = usersDineInSession.current;
  usersDineInSession.current = undefined;
  if (isStart && earlyRequest) return earlyRequest;
  return appGetRequest<{ sessions?: DineInSession[] }>(ApiEndpoints.check_user_has_session());
};

/** Forgets a table that has been settled. Otherwise, the next scan would offer to move an order from there. */
const forgetSettledTable =
  (sessions: DineInSession[]): AppThunk =>
  (dispatch, getState) => {
    const tableCode = getState().applicationState.usersCurrentSessionDetail;
    const isOpen = sessions.some(({ outlet_table }) => outlet_table.code === tableCode);
    if (tableCode && !isOpen) dispatch(setUsersSessionDetail({ data: null }));
  };

/** Fetches the guest's open sessions at tables. Resolves to `undefined` if the request fails. */
export const fetchSessions =
  ({ isStart = false } = {}): AppThunk<Promise<DineInSession[] | undefined>> =>
  async (dispatch, getState) => {
    const query = () => querySessions(isStart);
    // At launch, keep trying, because the guest may have an open bill. The launch itself waits two seconds at most.
    const isWanted = () => selectIsLoggedIn(getState());
    const reply = await (isStart ? retryUntilAnswered(query, { isWanted }) : query());
    if (!reply?.success) return undefined;
    const sessions = (reply.data?.sessions ?? []).filter((session) => session?.outlet_table);
    dispatch(forgetSettledTable(sessions));
    return sessions;
  };
