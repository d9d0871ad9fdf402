import { logUserDataForFbAnalytics } from '@/engage/actions/analytics';
import { forgetGuestLocation } from '@/features/location/actions/guestLocation';
import { nothingToRate, setOrderIdToBeRated } from '@/features/orders/actions/setOrderIdToBeRated';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsCashBackApplied, setSpecialInstruction, setUseRewardsPoints } from '@/store/setters/cart';
import { selectUserMembershipData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { clearLoginState } from './clearLoginState';

/** Logs the guest out on this phone and removes their data, except for their table. */
export const forgetAccount = (): AppThunk => (dispatch, getState) => {
  dispatch(clearLoginState());
  dispatch(actionDispatcher('FETCH_SAVED_ADDRESS_LIST_COMPLETE', []));
  dispatch(forgetGuestLocation());
  dispatch(setIsCashBackApplied(false));
  dispatch(setUseRewardsPoints(false));
  // Keep the dishes in the cart, but not the guest's instructions and offers.
  dispatch(setSpecialInstruction(''));
  dispatch(actionDispatcher('APPLY_OFFER_COMPLETE', []));
  dispatch(actionDispatcher('SET_REMOVED_OFFER_ID', []));
  dispatch(setOrderIdToBeRated(nothingToRate));
  // The next guest must not see this data, even if their own can't be loaded.
  dispatch(actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE', { tableBookingStatus: null }));
  dispatch(actionDispatcher('FETCH_USER_REWARDS_POINTS_COMPLETE', {}));
  // Keep the club's offer, because it is the same for everyone.
  const { club_membership, statements, faqs } = selectUserMembershipData(getState());
  dispatch(actionDispatcher('FETCH_MEMBERSHIP_DATA_COMPLETE', { club_membership, statements, faqs }));
  dispatch(actionDispatcher('FETCH_VOUCHER_CUSTOMER_DETAIL_COMPLETED', null));
  void logUserDataForFbAnalytics(null);
};
