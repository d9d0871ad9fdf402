import { logUserDataForFbAnalytics } from '@/engage/analytics';
import { forgetGuestLocation } from '@/features/location/actions/guestLocation';
import { nothingToRate, setOrderIdToBeRated } from '@/features/orders/actions/setOrderIdToBeRated';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsCashBackApplied, setSpecialInstruction, setUseRewardsPoints } from '@/store/setters/cart';
import { selectUserMembershipData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { clearLoginState } from './clearLoginState';

/** Ends the login on the phone and removes what belonged to the guest, but for the table. */
export const forgetAccount = (): AppThunk => (dispatch, getState) => {
  dispatch(clearLoginState());
  dispatch(actionDispatcher('FETCH_SAVED_ADDRESS_LIST_COMPLETE', []));
  dispatch(forgetGuestLocation());
  dispatch(setIsCashBackApplied(false));
  dispatch(setUseRewardsPoints(false));
  // The dishes stay, without what the guest has written or redeemed.
  dispatch(setSpecialInstruction(''));
  dispatch(actionDispatcher('APPLY_OFFER_COMPLETE', []));
  dispatch(actionDispatcher('SET_REMOVED_OFFER_ID', []));
  dispatch(setOrderIdToBeRated(nothingToRate));
  // Whoever logs in next must not see these, not even while their own can't be loaded.
  dispatch(actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE', { tableBookingStatus: null }));
  dispatch(actionDispatcher('FETCH_USER_REWARDS_POINTS_COMPLETE', {}));
  // What the club offers is the same for everybody.
  const { club_membership, statements, faqs } = selectUserMembershipData(getState());
  dispatch(actionDispatcher('FETCH_MEMBERSHIP_DATA_COMPLETE', { club_membership, statements, faqs }));
  dispatch(actionDispatcher('FETCH_VOUCHER_CUSTOMER_DETAIL_COMPLETED', null));
  void logUserDataForFbAnalytics(null);
};
