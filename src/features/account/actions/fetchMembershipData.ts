import { appGetRequest } from '@/api/client';
import { selectAddressee } from '@/api/currentReply';
import { ApiEndpoints } from '@/api/endpoints';
import { keepAsking } from '@/api/untilAnswered';
import { readNumber } from '@/constants/readNumber';
import type { UserMembershipData } from '@/constants/records/customer';
import { recordOrNull } from '@/constants/serverValues';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUserHasClubMembership } from '@/store/setters/user';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectIsAwaited } from '@/store/slices/ledgerState';
import { selectAuthToken, selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const selectOutletAndGuest = (state: RootState) =>
  [selectAddressee(state), selectSelectedOutlet(state)?.outlet_id, selectAuthToken(state)].join(' ');

/**
 * Who has days left is a member, also when the phone has not seen the end of the purchase. 0 is a member's last day,
 * and a reply that names no days says nothing: both leave things as they are. An end in the past counts, unless the
 * guest has just paid for more.
 */
const noteDaysLeft =
  ({ days_until_expiry }: UserMembershipData): AppThunk =>
  (dispatch, getState) => {
    const days = readNumber(days_until_expiry);
    if (days > 0) dispatch(setUserHasClubMembership(true));
    if (days < 0 && !selectIsAwaited(getState(), 'club')) dispatch(setUserHasClubMembership(false));
  };

const askForMembership = keepAsking(selectOutletAndGuest);

/**
 * The club membership that the selected outlet sells, and what the guest has of it. Resolves to whether the server has
 * answered.
 */
export const fetchMembershipData = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('FETCH_MEMBERSHIP_DATA_START'));
  const ask = async () => {
    const outlet = selectSelectedOutlet(getState());
    return outlet && appGetRequest<UserMembershipData>(ApiEndpoints.getMemershipDetails(outlet.outlet_id));
  };
  const reply = await askForMembership(ask, (told) => {
    if (told?.success && selectIsLoggedIn(getState())) dispatch(noteDaysLeft(told.data));
    const { club_membership, ...membership } = told?.data ?? {};
    const club = recordOrNull(club_membership) ?? undefined;
    dispatch(actionDispatcher('FETCH_MEMBERSHIP_DATA_COMPLETE', { ...membership, club_membership: club }));
  });
  return reply?.success ?? false;
};
