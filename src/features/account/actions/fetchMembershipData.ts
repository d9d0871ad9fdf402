import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { keepAsking } from '@/api/keepAsking';
import { selectRequestContext } from '@/api/retryIfOutdated';
import { readNumber } from '@/constants/readNumber';
import type { UserMembershipData } from '@/constants/records/customer';
import { recordOrNull } from '@/constants/serverValues';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setUserHasClubMembership } from '@/store/setters/user';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectIsAwaitingPaidPurchase } from '@/store/slices/ledgerState';
import { selectAuthToken, selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const selectOutletAndGuest = (state: RootState) =>
  [selectRequestContext(state), selectSelectedOutlet(state)?.outlet_id, selectAuthToken(state)].join(' ');

/**
 * Updates whether the guest is a club member, because the app may have missed the outcome of a purchase. Changes
 * nothing on the last day (0), if the server sends no number, or while an expired membership is being renewed.
 */
const applyDaysLeft =
  ({ days_until_expiry }: UserMembershipData): AppThunk =>
  (dispatch, getState) => {
    const days = readNumber(days_until_expiry);
    if (days > 0) dispatch(setUserHasClubMembership(true));
    if (days < 0 && !selectIsAwaitingPaidPurchase(getState(), 'club')) dispatch(setUserHasClubMembership(false));
  };

/** Repeats the request if the outlet or the guest changes in the meantime, or if the server doesn't answer. */
const requestMembership = keepAsking(selectOutletAndGuest);

/** Loads the selected outlet's club offer and the guest's own membership. Resolves to false if that fails. */
export const fetchMembershipData = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('FETCH_MEMBERSHIP_DATA_START'));
  const query = async () => {
    const outlet = selectSelectedOutlet(getState());
    return outlet && appGetRequest<UserMembershipData>(ApiEndpoints.getMemershipDetails(outlet.outlet_id));
  };
  const applyReply = (reply: Awaited<ReturnType<typeof query>>) => {
    if (reply?.success && selectIsLoggedIn(getState())) dispatch(applyDaysLeft(reply.data));
    const { club_membership, ...membership } = reply?.data ?? {};
    const club = recordOrNull(club_membership) ?? undefined;
    dispatch(actionDispatcher('FETCH_MEMBERSHIP_DATA_COMPLETE', { ...membership, club_membership: club }));
  };
  const firstReply = await requestMembership(query, applyReply);
  return firstReply?.success ?? false;
};
