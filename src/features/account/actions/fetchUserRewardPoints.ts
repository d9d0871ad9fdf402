import { appGetRequest } from '@/api/client';
import { currentReply } from '@/api/currentReply';
import { ApiEndpoints } from '@/api/endpoints';
import type { UserRewardPointsData } from '@/constants/records/customer';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** The points that the guest has. Resolves to whether the server has told them. */
export const fetchUserRewardPoints = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('FETCH_USER_REWARDS_POINTS_START'));
  const ask = async () =>
    selectAuthToken(getState())
      ? appGetRequest<{ customer_points_info?: UserRewardPointsData }>(ApiEndpoints.fetch_user_reward_points)
      : undefined;
  const reply = await currentReply(getState, ask, (state) => String(selectAuthToken(state)));
  dispatch(actionDispatcher('FETCH_USER_REWARDS_POINTS_COMPLETE', reply?.data?.customer_points_info ?? {}));
  return reply?.success ?? false;
};
