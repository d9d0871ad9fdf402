import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { CustomerRecord } from '@/constants/records/customer';
import { isSameId } from '@/constants/serverValues';
import { logUserDataForFbAnalytics } from '@/engage/actions/analytics';
import { isOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { checkHasDineInOrderOnOutletSelection } from '@/features/dine-in/actions/checkHasDineInOrderOnOutletSelection';
import { fetchBillPaymentOffers } from '@/features/dine-in/actions/fetchBillPaymentOffers';
import { fetchDineTableRequestStatus } from '@/features/dine-in/actions/fetchDineTableRequestStatus';
import { fetchSavedAddressList } from '@/features/location/actions/fetchSavedAddressList';
import { fetchOffersCount } from '@/features/offers/actions/fetchOffersCount';
import { getOrderIdToRate } from '@/features/orders/actions/getOrderIdToRate';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setLoginNextScreen, toggleLoginModal } from '@/store/setters/modals';
import { selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { ensureDeviceId } from './ensureDeviceId';
import { fetchUserRewardPoints } from './fetchUserRewardPoints';
import { forgetAccount } from './forgetAccount';
import { getUsersFineDineSession } from './getUsersFineDineSession';

interface Session {
  token: string;
  customer: CustomerRecord;
  club_membership?: object | null;
  membership?: object | null;
}

const openSession = ({ token, customer, club_membership, membership }: Session) =>
  actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', {
    userData: customer,
    authToken: token,
    // Only `null` means that the guest has no membership. A missing field doesn't.
    isclubMembership: club_membership !== null,
    membership: membership !== null,
  });

const loadGuestData =
  (customer: CustomerRecord): AppThunk =>
  (dispatch) => {
    // Don't switch to the dine-in menu while the cart is open.
    if (!isOnCartRoute()) void dispatch(checkHasDineInOrderOnOutletSelection());
    void dispatch(fetchUserRewardPoints());
    void dispatch(fetchSavedAddressList());
    void dispatch(fetchBillPaymentOffers());
    void dispatch(getUsersFineDineSession());
    void dispatch(fetchDineTableRequestStatus());
    void logUserDataForFbAnalytics(customer);
    void dispatch(getOrderIdToRate());
    void dispatch(fetchOffersCount());
  };

const closeLogin = (): AppThunk => (dispatch) => {
  dispatch(actionDispatcher('CLEAR_OTP_VARIFICATION_STATE'));
  dispatch(toggleLoginModal({ isVisible: false, number: '', countryCode: '' }));
};

/** Shows no alert if the guest has already closed the login. */
const showRefusal =
  (message?: string): AppThunk =>
  (dispatch, getState) => {
    if (!getState().uiModalsState.isShowLoginModal) return dispatch(closeLogin());
    showAppAlert({
      title: label('opt_verification', 'login'),
      message: message || label('otp_verification_error'),
      onPressOk: () => dispatch(closeLogin()),
    });
  };

/** If the new login is for another account, removes the previous guest's data. */
const forgetPreviousGuest =
  ({ id }: CustomerRecord): AppThunk =>
  (dispatch, getState) => {
    const previous = selectUserData(getState());
    if (!previous || isSameId(previous.id, id)) return;
    const { nextScreenAfterLogin } = getState().uiModalsState;
    dispatch(forgetAccount());
    dispatch(setLoginNextScreen(nextScreenAfterLogin));
  };

/**
 * "ignored" means that another check is still running, or that the guest has cancelled the login or entered another
 * number in the meantime.
 */
export type LoginOutcome = 'loggedIn' | 'failed' | 'ignored';

/** Checks a one-time password and logs the guest in. If that fails, shows an alert. */
export const otpVerification =
  ({ otp }: { otp: string }): AppThunk<Promise<LoginOutcome>> =>
  async (dispatch, getState) => {
    const { isOtpVarificationStart, loginMobileNo, loginMobileNoCountryCallingCode } = getState().userState;
    if (isOtpVarificationStart) return 'ignored';
    dispatch(actionDispatcher('OTP_VARIFICATION_START'));
    const device_id = await dispatch(ensureDeviceId());
    const query = { otp, mobile_number: loginMobileNo, device_id, country_code: loginMobileNoCountryCallingCode };
    const reply = device_id ? await appGetRequest<Session>(ApiEndpoints.verify_otp, query) : undefined;
    if (getState().userState.loginMobileNo !== loginMobileNo) return 'ignored';
    // Without a token and a customer, the login has failed, even if the response claims success.
    if (!reply?.data?.token || !reply.data.customer) {
      dispatch(showRefusal(reply?.error?.data?.message));
      return 'failed';
    }
    dispatch(forgetPreviousGuest(reply.data.customer));
    dispatch(openSession(reply.data));
    dispatch(loadGuestData(reply.data.customer));
    return 'loggedIn';
  };
