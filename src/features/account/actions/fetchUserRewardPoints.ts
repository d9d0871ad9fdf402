import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { keepAsking } from '@/api/untilAnswered';
import type { UserRewardPointsData } from '@/constants/records/customer';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectAuthToken } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

const askForPoints = keepAsking((state) => String(selectAuthToken(state)));

/** The points that the guest has. Resolves to whether the server has told them. */
export const fetchUserRewardPoints = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('FETCH_USER_REWARDS_POINTS_START'));
  const ask = async () =>
    selectAuthToken(getState())
      ? appGetRequest<{ customer_points_info?: UserRewardPointsData }>(ApiEndpoints.fetch_user_reward_points)
      : undefined;
  const reply = await askForPoints(ask, (told) =>
    dispatch(actionDispatcher('FETCH_USER_REWARDS_POINTS_COMPLETE', told?.data?.customer_points_info ?? {})),
  );
  return reply?.success ?? false;
};
