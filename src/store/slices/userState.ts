import type {
  CustomerRecord,
  FaqEntry,
  RewardsStatement,
  UserMembershipData,
  UserRewardPointsData,
} from '@/constants/records/customer';
import type { RootState } from '../state';
import { reducerOf } from './reducerOf';

/** The guest's login, profile, memberships and rewards. */
export interface UserState {
  /** The server's id for this phone. It stays the same after a logout. */
  userDeviceId: number | null;
  signedKey: string | null;
  isLoadingUserData: boolean;

  /** `null` if the guest isn't logged in. */
  authToken: string | null;
  userData: CustomerRecord | null;
  /** True for club members, who see member prices everywhere. */
  isclubMembership: boolean;
  /** True if the guest has a voucher pass. A logout doesn't reset this. */
  membership: boolean;

  /** The number that the one-time password was sent to. After a change to the profile, the guest's own number. */
  loginMobileNo: string | null;
  loginMobileNoCountryCallingCode: string | null;
  isLoginInProcess: boolean;
  isLoginError: boolean;
  isOtpVarificationStart: boolean;
  isOtpVarificationSuccess: boolean;
  isUpdatedMobileNoVerification: boolean;
  isUserUpdating: boolean;

  userMembershipData: UserMembershipData;
  isMembershipLoading: boolean;
  userRewardPointsData: UserRewardPointsData;
  isLoadingUserRewardPoint: boolean;
  rewardsPointFaqs: FaqEntry[];
  isFetchingRewardsPointFaqs: boolean;
  rewardsStatement: RewardsStatement;
  isFetchingRewardsStatement: boolean;
}

interface LoginNumber {
  mobile_number: string | null;
  country_code: string | null;
}

export interface UserPayloads {
  REGISTER_DEVICE_START: undefined;
  REGISTER_DEVICE_COMPLETE: Pick<UserState, 'userDeviceId' | 'signedKey'>;
  LOGIN_START: undefined;
  LOGIN_COMPLETE: LoginNumber;
  LOGIN_ERROR: LoginNumber | undefined;
  OTP_VARIFICATION_START: undefined;
  SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE: Pick<
    UserState,
    'userData' | 'authToken' | 'isclubMembership' | 'membership'
  >;
  CLEAR_OTP_VARIFICATION_STATE: undefined;
  IS_UPDATED_MOBILE_NO_VERIFICATION: boolean;
  SET_USER_HAS_CLUB_MEMBERSHIP: boolean;
  UPDATE_USER_REQUEST: undefined;
  UPDATE_USER_SUCCESS: Pick<UserState, 'userData' | 'loginMobileNo' | 'loginMobileNoCountryCallingCode'>;
  UPDATE_USER_FAILURE: undefined;
  CLEAR_AUTH_DATA: undefined;
  LOGOUT_COMPLETE: undefined;
  FETCH_MEMBERSHIP_DATA_START: undefined;
  FETCH_MEMBERSHIP_DATA_COMPLETE: UserMembershipData;
  FETCH_USER_REWARDS_POINTS_START: undefined;
  FETCH_USER_REWARDS_POINTS_COMPLETE: UserRewardPointsData;
  FETCH_REWARDS_POINTS_FAQS_START: undefined;
  FETCH_REWARDS_POINTS_FAQS_COMPLETE: { data: FaqEntry[] };
  FETCH_REWARDS_STATEMENT_START: undefined;
  FETCH_REWARDS_STATEMENT_COMPLETE: { data: RewardsStatement };
}

const noLoginNumber = { loginMobileNo: null, loginMobileNoCountryCallingCode: null };

/** Fields that only make sense while the guest is logged in. They must be reset together. */
export const loggedOut = { authToken: null, userData: null, isclubMembership: false };

export const initialState: UserState = {
  userDeviceId: null,
  signedKey: null,
  isLoadingUserData: false,
  ...loggedOut,
  membership: false,
  ...noLoginNumber,
  isLoginInProcess: false,
  isLoginError: false,
  isOtpVarificationStart: false,
  isOtpVarificationSuccess: false,
  isUpdatedMobileNoVerification: false,
  isUserUpdating: false,
  userMembershipData: {},
  isMembershipLoading: false,
  userRewardPointsData: {},
  isLoadingUserRewardPoint: false,
  rewardsPointFaqs: [],
  isFetchingRewardsPointFaqs: false,
  rewardsStatement: {},
  isFetchingRewardsStatement: false,
};

export const storedKeys = [
  'userDeviceId',
  'userData',
  'authToken',
  'loginMobileNoCountryCallingCode',
  'isclubMembership',
  'membership',
  'userMembershipData',
  'loginMobileNo',
] as const satisfies readonly (keyof UserState)[];

export const userState = reducerOf<UserState, UserPayloads>(
  initialState,
  {
    REGISTER_DEVICE_START: () => ({ isLoadingUserData: true }),
    // After a failed registration, keep the old id. It stays valid, and many requests need it.
    REGISTER_DEVICE_COMPLETE: (state, { userDeviceId, signedKey }) => ({
      userDeviceId: userDeviceId ?? state.userDeviceId,
      signedKey,
      isLoadingUserData: false,
    }),
    LOGIN_START: () => ({ isLoginInProcess: true, isLoginError: false }),
    LOGIN_COMPLETE: (state, { mobile_number, country_code }) => ({
      loginMobileNo: mobile_number,
      loginMobileNoCountryCallingCode: country_code,
      isLoginInProcess: false,
      isUserUpdating: false,
      // While another number is still being verified, the guest must be able to send the code for this one.
      isOtpVarificationStart: state.isOtpVarificationStart && state.loginMobileNo === mobile_number,
    }),
    LOGIN_ERROR: () => ({ ...noLoginNumber, isLoginInProcess: false, isLoginError: true }),
    OTP_VARIFICATION_START: () => ({ isOtpVarificationStart: true, isOtpVarificationSuccess: false }),
    SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE: (_, { userData, authToken, isclubMembership, membership }) => ({
      userData,
      authToken,
      isclubMembership,
      membership,
      ...noLoginNumber,
      isOtpVarificationStart: false,
      isOtpVarificationSuccess: true,
      isUpdatedMobileNoVerification: false,
    }),
    CLEAR_OTP_VARIFICATION_STATE: () => ({
      ...noLoginNumber,
      isOtpVarificationStart: false,
      isOtpVarificationSuccess: false,
      isUpdatedMobileNoVerification: false,
    }),
    IS_UPDATED_MOBILE_NO_VERIFICATION: (_, isUpdatedMobileNoVerification) => ({ isUpdatedMobileNoVerification }),
    SET_USER_HAS_CLUB_MEMBERSHIP: (_, isclubMembership) => ({ isclubMembership }),
    UPDATE_USER_REQUEST: () => ({ isUserUpdating: true }),
    UPDATE_USER_SUCCESS: (_, { userData, loginMobileNo, loginMobileNoCountryCallingCode }) => ({
      userData,
      loginMobileNo,
      loginMobileNoCountryCallingCode,
      isUserUpdating: false,
    }),
    UPDATE_USER_FAILURE: () => ({ isUserUpdating: false }),
    CLEAR_AUTH_DATA: () => loggedOut,
    LOGOUT_COMPLETE: () => ({ ...loggedOut, ...noLoginNumber, signedKey: null, rewardsStatement: {} }),
    FETCH_MEMBERSHIP_DATA_START: () => ({ isMembershipLoading: true }),
    FETCH_MEMBERSHIP_DATA_COMPLETE: (_, userMembershipData) => ({ userMembershipData, isMembershipLoading: false }),
    FETCH_USER_REWARDS_POINTS_START: () => ({ isLoadingUserRewardPoint: true }),
    FETCH_USER_REWARDS_POINTS_COMPLETE: (_, userRewardPointsData) => ({
      userRewardPointsData,
      isLoadingUserRewardPoint: false,
    }),
    FETCH_REWARDS_POINTS_FAQS_START: () => ({ isFetchingRewardsPointFaqs: true }),
    FETCH_REWARDS_POINTS_FAQS_COMPLETE: (_, { data }) => ({
      rewardsPointFaqs: data,
      isFetchingRewardsPointFaqs: false,
    }),
    FETCH_REWARDS_STATEMENT_START: () => ({ isFetchingRewardsStatement: true }),
    FETCH_REWARDS_STATEMENT_COMPLETE: (_, { data }) => ({ rewardsStatement: data, isFetchingRewardsStatement: false }),
  },
  (state, key, stored) => (key === 'userState' && stored ? { ...state, ...stored } : state),
);

export const selectAuthToken = (state: RootState) => state.userState.authToken;
export const selectIsLoggedIn = (state: RootState) => Boolean(state.userState.authToken);
export const selectUserDeviceId = (state: RootState) => state.userState.userDeviceId;
export const selectUserData = (state: RootState) => state.userState.userData;
export const selectIsClubMember = (state: RootState) => state.userState.isclubMembership;
export const selectUserMembershipData = (state: RootState) => state.userState.userMembershipData;
export const selectUserRewardPointsData = (state: RootState) => state.userState.userRewardPointsData;
