import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { keepAsking } from '@/api/keepAsking';
import type { UserRewardPointsData } from '@/constants/records/customer';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** Repeats the request if someone logs in or out in the meantime, or if the server doesn't answer. */
const requestPoints = keepAsking((state) => String(selectAuthToken(state)));

/** Loads the guest's reward points. Resolves to false if that fails. */
export const fetchUserRewardPoints = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('FETCH_USER_REWARDS_POINTS_START'));
  const query = async () =>
    selectAuthToken(getState())
      ? appGetRequest<{ customer_points_info?: UserRewardPointsData }>(ApiEndpoints.fetch_user_reward_points)
      : undefined;
  const storeReply = (reply: Awaited<ReturnType<typeof query>>) =>
    dispatch(actionDispatcher('FETCH_USER_REWARDS_POINTS_COMPLETE', reply?.data?.customer_points_info ?? {}));
  const firstReply = await requestPoints(query, storeReply);
  return firstReply?.success ?? false;
};
