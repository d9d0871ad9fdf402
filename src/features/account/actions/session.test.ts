import { expiredLogin } from '@/api/client';
import { simulateServer } from '@/api/server.fixture';
import type { CustomerRecord } from '@/constants/records/customer';
import type { OutletOffer } from '@/constants/records/offer';
import { logUserDataForFbAnalytics } from '@/engage/actions/analytics';
import { restoreLocation, setAsideLocation } from '@/features/location/actions/guestLocation';
import { setLocationData } from '@/features/location/actions/setLocationData';
import { setAppLanguage } from '@/features/restaurant/actions/setAppLanguage';
import { setAppDevelopmentModeSettings } from '@/info/actions/setAppDevelopmentModeSettings';
import { appRestart } from '@/platform/appRestart';
import { phone } from '@/platform/browserPhone.web';
import { consent } from '@/platform/consent';
import { social } from '@/platform/social';
import { systemAlert } from '@/platform/systemAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setAddressToDeliveryAddressList } from '@/store/setters/application';
import { setSpecialInstruction } from '@/store/setters/cart';
import { setLoginNextScreen, toggleLoginModal } from '@/store/setters/modals';
import { setUserHasClubMembership } from '@/store/setters/user';
import { initialState } from '@/store/slices/userState';
import type { DeliveryAddress } from '@/store/slices/locationState';
import { store } from '@/store/store';
import { deleteUser } from './deleteUser';
import { fetchMembershipData } from './fetchMembershipData';
import { forgetAccount } from './forgetAccount';
import { logout } from './logout';
import { openSignUPModal } from './openSignUPModal';
import { registerDevice } from './registerDevice';
import { validateAuthToken } from './validateAuthToken';

const { dispatch } = store;
const state = () => store.getState();
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

const logIn = (userData: CustomerRecord = { id: 1 }) => {
  dispatch(actionDispatcher('REGISTER_DEVICE_COMPLETE', { userDeviceId: 7, signedKey: null }));
  dispatch(
    actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', {
      userData,
      authToken: 'secret',
      isclubMembership: true,
      membership: true,
    }),
  );
};
const device = { device: { id: 7 }, api_key: 'key' };

beforeEach(() => {
  localStorage.clear();
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState } });
});

test('a language chosen before the phone is registered reaches the server afterwards', async () => {
  const languageList = ['en', 'gu', 'hi'].map((language, index) => ({
    language,
    language_id: index + 1,
    language_label: language,
  }));
  dispatch(actionDispatcher('FETCH_LANGUAGE_LIST_COMPLETE', languageList));
  phone.set({ topics: ['en'] });
  const server = simulateServer({ devices: 'held' });
  const atStart = dispatch(registerDevice());
  await dispatch(setAppLanguage({ language: 'gu', language_id: 2 }));
  dispatch(
    actionDispatcher('SET_INTRO_TRACKING_DATA', {
      appLaunchScreen: true,
      languageScreen: true,
      notificationScreen: false,
      locationScreen: false,
      registrationComplete: false,
    }),
  );
  expect(state().applicationState.language).toBe('gu');

  await server.answerNext(device);
  await atStart;
  await settled();
  expect(phone.topics).toEqual(['gu']);
  expect(server.received.filter(({ call }) => call.endsWith('/devices'))).toHaveLength(1);
  expect(server.received).toContainEqual(
    expect.objectContaining({ call: expect.stringMatching(/^PATCH .*devices\/7$/), body: { language_id: 2 } }),
  );
});

test('a failed registration keeps the previous device id', async () => {
  simulateServer({ devices: device });
  await dispatch(registerDevice());
  simulateServer({ devices: 500 });
  await dispatch(registerDevice());
  expect(state().userState).toMatchObject({ userDeviceId: 7, signedKey: null, isLoadingUserData: false });
});

test('each registration sends the push token until the server has accepted it', async () => {
  const sends = async (tokens: object | number | 'offline') => {
    const { received } = simulateServer({ devices: device, tokens });
    await dispatch(registerDevice());
    await settled();
    return received.filter(({ call }) => call.endsWith('devices/7/tokens')).length;
  };
  expect([await sends('offline'), await sends(500), await sends({}), await sends({})]).toEqual([1, 1, 1, 0]);
});

test.each([
  ['is kept if the server accepts it', {}, 'secret'],
  ['is removed if the server refuses it', 401, null],
  ['is removed if the server responds with an error', 500, null],
  ['is kept if the server does not answer', 'offline' as const, 'secret'],
])('a stored login %s', async (_, answer, authToken) => {
  logIn();
  dispatch(actionDispatcher('SET_DELIVERY_ADDRESS', { customer_address_id: 3 } as DeliveryAddress));
  simulateServer({ 'validate-auth-token': answer });
  await dispatch(validateAuthToken());
  expect(state().userState.authToken).toBe(authToken);
  // Someone else may log in next, so the address must be removed together with the login.
  expect(Boolean(state().locationState.deliveryAddress)).toBe(Boolean(authToken));
});

test('a refused old login does not end a new one', async () => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken: 'old' } });
  const server = simulateServer({ 'validate-auth-token': 'held' });
  const check = dispatch(validateAuthToken());
  logIn();
  await server.answerNext(401);
  await check;
  expect(state().userState.authToken).toBe('secret');
});

test.each([
  ['is removed by a logout', {}, true],
  ['stays if the logout fails', 500, false],
  ['is removed if the logout is repeated after a lost response', 401, true],
])('the guest’s data %s', async (_, answer, isLoggedOut) => {
  logIn();
  const names = { location_name: '12 Quay', region: 'Harbour', city: 'Surat', state: 'Gujarat' };
  const place = { latitude: 1, longitude: 2, tag: 'Home', block_number: '1', land_mark: 'Pier' };
  const address = { customer_address_id: 3, ...place, ...names };
  dispatch(actionDispatcher('FETCH_SAVED_ADDRESS_LIST_COMPLETE', [address]));
  dispatch(actionDispatcher('SET_DELIVERY_ADDRESS', address));
  dispatch(actionDispatcher('SET_USERS_CURRENT_SESSION_DETAIL', 'T1'));
  dispatch(setLoginNextScreen('profile'));
  dispatch(setSpecialInstruction('For Asha'));
  dispatch(actionDispatcher('APPLY_OFFER_COMPLETE', [{ offer_id: 501 } as OutletOffer]));
  simulateServer({ logout: answer });

  expect(await dispatch(logout())).toBe(isLoggedOut);
  const { userState, locationState, applicationState, uiModalsState, cartState } = state();
  expect([cartState.specialInstructions, cartState.cartOffers.length]).toEqual(isLoggedOut ? ['', 0] : ['For Asha', 1]);
  expect([
    userState.authToken,
    userState.membership,
    locationState.addresses,
    locationState.deliveryAddress,
    applicationState.usersCurrentSessionDetail,
    uiModalsState.nextScreenAfterLogin,
  ]).toEqual(isLoggedOut ? [null, true, [], null, null, null] : ['secret', true, [address], address, 'T1', 'profile']);
});

test('a logout removes everything that identifies the guest', async () => {
  const setUser = jest.spyOn(social, 'setUser').mockClear();
  consent.give();
  logIn({ id: 1, name: 'Asha Rao', mobile_number: '9876543210', country_code: '+91' });
  const door = { latitude: 1, longitude: 2, location_name: '12 Quay', region: 'Harbour' };
  dispatch(setLocationData(door));
  dispatch(setAddressToDeliveryAddressList({ ...door, tag: 'userLocation' }));
  dispatch(toggleLoginModal({ isVisible: false, number: '+919876543210', countryCode: '+91' }));
  dispatch(actionDispatcher('UPDATED_ORDERS_FOR_RATINGS', [7]));
  dispatch(actionDispatcher('FETCH_PAST_BILL_PAYMENTS_SUCCESS', { data: [{ id: 8 }] }));
  void logUserDataForFbAnalytics(state().userState.userData);
  // The guest was looking at an address on the map.
  dispatch(setAsideLocation());

  dispatch(forgetAccount());
  dispatch(restoreLocation());
  await settled();
  const { applicationState, locationState, orderState, uiModalsState } = state();
  expect([
    applicationState.deliveryAddressList,
    applicationState.pastBillPayments,
    orderState.orderIdsWillBeRated,
    locationState.userLatLong,
    locationState.currentLocation,
    uiModalsState.loginNumber,
  ]).toEqual([[], [], [], null, '', '']);
  expect(setUser.mock.lastCall).toEqual([{ phone: '', country: '', firstName: '', lastName: '' }]);
});

const defaultReason = 'error_while_deleting_desc';
test.each([
  ['works if the server confirms it', {}, {}, [true, null, undefined]],
  ['works if the response is lost and the login has ended', 'offline', 401, [true, null, undefined]],
  ['fails if the response is lost and the login still works', 'offline', {}, [false, 'secret', defaultReason]],
  [
    'fails if the server refuses it',
    { success: false, message: 'An order is on its way' },
    {},
    [false, 'secret', 'An order is on its way'],
  ],
  ['fails if the login had already ended', 401, 401, [false, null, defaultReason]],
] as const)('deleting an account %s', async (_, answer, login, outcome) => {
  const show = jest.spyOn(systemAlert, 'show').mockReset();
  // As in the app, a 401 response triggers a login check, which may log the guest out before `deleteUser` does.
  expiredLogin.handle = () => void dispatch(validateAuthToken());
  logIn();
  simulateServer({ customers: answer, 'validate-auth-token': login });
  const isDeleted = await dispatch(deleteUser());
  expect([isDeleted, state().userState.authToken, show.mock.lastCall?.[0].message]).toEqual(outcome);
});

test.each([
  ['confirms the logout', {}],
  ['refuses the logout', 500],
  ['never answers', 'held' as const],
])('if the old server %s, the guest is logged out before the app switches to the new one', async (_, answer) => {
  const restart = jest.spyOn(appRestart, 'restart').mockImplementation(() => undefined);
  jest.useFakeTimers();
  const move = (baseUrl: string) =>
    dispatch(actionDispatcher('SET_APP_DEVELOPMENT_MODE_SETTINGS', { baseUrl, restaurantId: 1 }));
  move('https://old.example/');
  logIn();
  const { received } = simulateServer({ logout: answer });
  const loginAtMove: unknown[] = [];
  const stop = store.subscribe(() => {
    if (state().applicationState.baseUrl !== 'https://old.example/') loginAtMove.push(state().userState.authToken);
  });

  const moved = dispatch(setAppDevelopmentModeSettings({ baseUrl: 'https://new.example/', restaurantId: '2' }));
  await jest.advanceTimersByTimeAsync(10_000);
  await moved;
  stop();
  jest.useRealTimers();
  expect(received).toEqual([
    expect.objectContaining({ call: expect.stringContaining('POST https://old.example/'), login: 'Bearer secret' }),
  ]);
  expect(new Set(loginAtMove)).toEqual(new Set([null]));
  expect(state().applicationState).toMatchObject({ baseUrl: 'https://new.example/', restaurantId: '2' });
  expect(restart).toHaveBeenCalledTimes(1);
  restart.mockRestore();
});

test.each([
  [3, 'the guest becomes or stays a club member', [true, true]],
  [0, 'the guest’s club membership stays the same', [true, false]],
  ['', 'the guest’s club membership stays the same', [true, false]],
  [null, 'the guest’s club membership stays the same', [true, false]],
  [-1, 'the guest is no longer a club member', [false, false]],
])('if the server sends %j as the days until expiry, %s', async (days, _, expected) => {
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', { outlet_id: 1, name: 'Riverfront' }));
  simulateServer({ 'club-membership': { days_until_expiry: days } });
  const isMemberAfter = async (isMember: boolean) => {
    logIn();
    dispatch(setUserHasClubMembership(isMember));
    await dispatch(fetchMembershipData());
    return state().userState.isclubMembership;
  };
  expect([await isMemberAfter(true), await isMemberAfter(false)]).toEqual(expected);
});

test('logging out clears the guest’s membership data from the phone', async () => {
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', { outlet_id: 1, name: 'Riverfront' }));
  logIn();
  const server = simulateServer({ '': 'held' });
  const asked = dispatch(fetchMembershipData());
  await server.answerNext({ days_until_expiry: 365, total_savings: 250, faqs: [] });
  await asked;
  expect(state().userState).toMatchObject({ isclubMembership: true, userMembershipData: { total_savings: 250 } });
  dispatch(forgetAccount());
  expect(state().userState.userMembershipData).toEqual({ faqs: [] });
});

test.each([
  ['stays closed if nobody is logged in', null, true, false],
  ['opens if the guest’s name is missing', { id: 1, name: '', email: 'asha@mail.example' }, false, true],
  ['opens if a required email address is missing', { id: 1, name: 'Asha' }, true, true],
  ['stays closed if only an optional email address is missing', { id: 1, name: 'Asha' }, false, false],
])('the sign-up form %s', (_, customer, isCustomerEmailRequired, isAsked) => {
  dispatch(actionDispatcher('TOGGLE_SIGNUP_MODAL', false));
  if (customer) logIn(customer);
  dispatch(openSignUPModal({ isCustomerEmailRequired }));
  expect(state().uiModalsState.isVisibleSignUpModal).toBe(isAsked);
});
