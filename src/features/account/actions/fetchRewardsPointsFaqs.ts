import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { retryIfOutdated, selectRequestContext } from '@/api/retryIfOutdated';
import type { FaqEntry } from '@/constants/records/customer';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const selectOutlet = (state: RootState) => `${selectRequestContext(state)} ${selectSelectedOutlet(state)?.outlet_id}`;

/** Loads the selected outlet's questions and answers about reward points. Resolves to false if that fails. */
export const fetchRewardsPointsFaqs = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!selectSelectedOutlet(getState())) return true;
  dispatch(actionDispatcher('FETCH_REWARDS_POINTS_FAQS_START'));
  const query = async () => {
    const outlet = selectSelectedOutlet(getState());
    return outlet && appGetRequest<{ faqs?: FaqEntry[] }>(ApiEndpoints.fetch_rewards_points_faqs(outlet.outlet_id));
  };
  const reply = await retryIfOutdated(getState, query, selectOutlet);
  dispatch(actionDispatcher('FETCH_REWARDS_POINTS_FAQS_COMPLETE', { data: reply?.data?.faqs ?? [] }));
  return reply?.success ?? false;
};
