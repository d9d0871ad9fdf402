import { appGetRequest } from '@/api/client';
import { currentReply, selectAddressee } from '@/api/currentReply';
import { ApiEndpoints } from '@/api/endpoints';
import type { UserMembershipData } from '@/constants/records/customer';
import { toNumber } from '@/constants/serverValues';
import { hasJustJoined } from '@/features/payments/rules/openPayment';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUserHasClubMembership } from '@/store/setters/user';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectAuthToken, selectIsClubMember, selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const selectOutletAndGuest = (state: RootState) =>
  [selectAddressee(state), selectSelectedOutlet(state)?.outlet_id, selectAuthToken(state)].join(' ');

/**
 * The club membership that the selected outlet sells, and what the guest has of it. Who has days left is a member, also
 * when the phone has not seen the end of the purchase; who has none left pays full prices.
 */
export const fetchMembershipData = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('FETCH_MEMBERSHIP_DATA_START'));
  const ask = async () => {
    const outlet = selectSelectedOutlet(getState());
    return outlet && appGetRequest<UserMembershipData>(ApiEndpoints.getMemershipDetails(outlet.outlet_id));
  };
  const reply = await currentReply(getState, ask, selectOutletAndGuest);
  if (reply?.success && selectIsLoggedIn(getState())) {
    const isNew = selectIsClubMember(getState()) && hasJustJoined(getState());
    dispatch(setUserHasClubMembership(isNew || toNumber(reply.data.days_until_expiry) > 0));
  }
  dispatch(actionDispatcher('FETCH_MEMBERSHIP_DATA_COMPLETE', reply?.data ?? {}));
};
