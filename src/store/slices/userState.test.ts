import { actionDispatcher } from '../actionDispatcher';
import { initialState, type UserState, userState as reduce } from './userState';

const member: UserState = {
  ...initialState,
  userDeviceId: 7,
  signedKey: 'key',
  authToken: 'token',
  userData: { id: 1 },
  isclubMembership: true,
  membership: true,
  loginMobileNo: '98765',
  loginMobileNoCountryCallingCode: '+91',
};

test("a failed registration keeps the phone's old id", () => {
  const failed = actionDispatcher('REGISTER_DEVICE_COMPLETE', { userDeviceId: null, signedKey: null });
  expect(reduce(member, failed)).toMatchObject({ userDeviceId: 7, signedKey: null });
});

test("a logout keeps the phone's id", () => {
  const loggedOut = { ...member, authToken: null, userData: null, isclubMembership: false };
  expect(reduce(member, actionDispatcher('CLEAR_AUTH_DATA'))).toEqual(loggedOut);
  expect(reduce(member, actionDispatcher('LOGOUT_COMPLETE'))).toEqual({
    ...loggedOut,
    signedKey: null,
    loginMobileNo: null,
    loginMobileNoCountryCallingCode: null,
  });
});
