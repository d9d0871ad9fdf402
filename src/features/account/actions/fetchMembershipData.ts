import { appGetRequest } from '@/api/client';
import { currentReply, selectAddressee } from '@/api/currentReply';
import { ApiEndpoints } from '@/api/endpoints';
import type { UserMembershipData } from '@/constants/records/customer';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectAuthToken } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const selectOutletAndGuest = (state: RootState) =>
  [selectAddressee(state), selectSelectedOutlet(state)?.outlet_id, selectAuthToken(state)].join(' ');

/** The club membership that the selected outlet sells, and what the guest has of it. */
export const fetchMembershipData = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(actionDispatcher(ActionTypes.FETCH_MEMBERSHIP_DATA_START));
  const ask = async () => {
    const outlet = selectSelectedOutlet(getState());
    return outlet && appGetRequest<UserMembershipData>(ApiEndpoints.getMemershipDetails(outlet.outlet_id));
  };
  const reply = await currentReply(getState, ask, selectOutletAndGuest);
  dispatch(actionDispatcher(ActionTypes.FETCH_MEMBERSHIP_DATA_COMPLETE, reply?.data ?? {}));
};
