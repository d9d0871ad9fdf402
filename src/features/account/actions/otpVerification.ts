import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { CustomerRecord } from '@/constants/records/customer';
import { isSameId } from '@/constants/serverValues';
import { logUserDataForFbAnalytics } from '@/engage/analytics';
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
    isclubMembership: club_membership !== null,
    membership: membership !== null,
  });

/** All that belongs to the guest. The answers arrive in any order. */
const loadGuest =
  (customer: CustomerRecord): AppThunk =>
  (dispatch) => {
    // The cart screen asks for the orders at the table by itself.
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

const endLogin = (): AppThunk => (dispatch) => {
  dispatch(actionDispatcher('CLEAR_OTP_VARIFICATION_STATE'));
  dispatch(toggleLoginModal({ isVisible: false, number: '', countryCode: '' }));
};

/** Who has closed the login meanwhile does not wait for its answer. */
const tellRefusal =
  (message?: string): AppThunk =>
  (dispatch, getState) => {
    if (!getState().uiModalsState.isShowLoginModal) return dispatch(endLogin());
    showAppAlert({
      title: label('opt_verification', 'login'),
      message: message || label('otp_verification_error'),
      onPressOk: () => dispatch(endLogin()),
    });
  };

/** Whoever proves another number may be another guest, and nothing here belongs to that one. */
const forgetOtherGuest =
  ({ id }: CustomerRecord): AppThunk =>
  (dispatch, getState) => {
    const last = selectUserData(getState());
    if (!last || isSameId(last.id, id)) return;
    const { nextScreenAfterLogin } = getState().uiModalsState;
    dispatch(forgetAccount());
    dispatch(setLoginNextScreen(nextScreenAfterLogin));
  };

/**
 * Logs the guest in by the one-time password. Tells whether that went well; nothing while another check is on its way,
 * or when the guest has meanwhile left the login or taken another number.
 */
export const otpVerification =
  ({ otp }: { otp: string }): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const { isOtpVarificationStart, loginMobileNo, loginMobileNoCountryCallingCode } = getState().userState;
    if (isOtpVarificationStart) return undefined;
    dispatch(actionDispatcher('OTP_VARIFICATION_START'));
    const device_id = await dispatch(ensureDeviceId());
    const query = { otp, mobile_number: loginMobileNo, device_id, country_code: loginMobileNoCountryCallingCode };
    const reply = device_id ? await appGetRequest<Session>(ApiEndpoints.verify_otp, query) : undefined;
    if (getState().userState.loginMobileNo !== loginMobileNo) return undefined;
    // Without a token or a guest nobody is logged in, whatever else the reply says.
    if (!reply?.data?.token || !reply.data.customer) {
      dispatch(tellRefusal(reply?.error?.data?.message));
      return false;
    }
    dispatch(forgetOtherGuest(reply.data.customer));
    dispatch(openSession(reply.data));
    dispatch(loadGuest(reply.data.customer));
    return true;
  };
