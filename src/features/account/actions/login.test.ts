import { simulateServer } from '@/api/server.fixture';
import { systemAlert } from '@/platform/systemAlert';
import { setLoginNextScreen, toggleLoginModal } from '@/store/setters/modals';
import { actionDispatcher } from '@/store/actionDispatcher';
import { initialState } from '@/store/slices/userState';
import { store } from '@/store/store';
import { login } from './login';
import { logInWithCode } from './logInWithCode';
import { requestLoginCode } from './requestLoginCode';
import { updateUser } from './updateUser';

const { dispatch } = store;
const user = () => store.getState().userState;
const modals = () => store.getState().uiModalsState;

const number = { mobileNumber: '9876543210', countryCallingCode: '+91' };
const customer = { id: 1, name: 'Meera Shah', email: null, mobile_number: '9876543210', country_code: '+91' };
const session = { token: 'secret', customer, club_membership: null, membership: {} };
const device = { device: { id: 7 }, api_key: 'key' };

beforeEach(() => {
  localStorage.clear();
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, userDeviceId: 7 } });
  dispatch(toggleLoginModal({ isVisible: true }));
});

test('only one login code is requested at a time', async () => {
  const server = simulateServer({ login: 'held' });
  const first = dispatch(login(number));
  expect(await dispatch(login(number))).toBeUndefined();
  await server.answerNext({});
  expect(await first).toBe('success');
  expect(server.received).toHaveLength(1);
});

test('a login code still works after a failed attempt to resend it', async () => {
  simulateServer({ login: {} });
  await dispatch(login(number));
  const { received } = simulateServer({ login: 'offline', verification: session });
  expect(await dispatch(login())).toBe('');
  expect(await dispatch(logInWithCode('12345'))).toBe('loggedIn');
  expect(received[0]?.body).toEqual({ mobile_number: '9876543210', country_code: '+91' });
  expect(user()).toMatchObject({ authToken: 'secret', isclubMembership: false, membership: true });
});

test('the leading 0 of a phone number is not sent to the server', async () => {
  const { received } = simulateServer({ login: {} });
  await dispatch(requestLoginCode({ mobileNumber: '0501234567', callingCode: '+972', flag: '' }));
  expect(received[0]?.body).toEqual({ mobile_number: '501234567', country_code: '+972' });
});

test('a new phone is registered before the login', async () => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState } });
  simulateServer({ login: {}, verification: session, devices: device });
  await dispatch(login(number));
  await dispatch(logInWithCode('12345'));
  expect(user()).toMatchObject({ authToken: 'secret', userDeviceId: 7 });
});

test.each([
  ['cancels the login', () => dispatch(actionDispatcher('CLEAR_OTP_VARIFICATION_STATE'))],
  ['enters another number', () => dispatch(login({ ...number, mobileNumber: '9000000001' }))],
])('a guest who %s while their code is being checked is not logged in', async (_, act) => {
  const show = jest.spyOn(systemAlert, 'show').mockImplementation();
  const server = simulateServer({ login: {}, verification: 'held' });
  await dispatch(login(number));
  const check = dispatch(logInWithCode('12345'));
  await act();
  await server.answerNext(session);
  expect(await check).toBe('ignored');
  expect(user().authToken).toBeNull();
  expect(show).not.toHaveBeenCalled();
});

test.each([
  [
    'code request',
    () => dispatch(requestLoginCode({ mobileNumber: '9876543210', callingCode: '+91', flag: '' })),
    false,
  ],
  ['code check', () => dispatch(logInWithCode('12345')), 'failed'],
])('a %s that fails after the guest has closed the login shows no alert', async (_, act, outcome) => {
  const show = jest.spyOn(systemAlert, 'show').mockClear();
  simulateServer({ login: {} });
  await dispatch(login(number));
  const server = simulateServer({ '': 'held' });
  const asked = act();
  dispatch(toggleLoginModal({ isVisible: false }));
  await server.answerNext('offline');
  expect(await asked).toBe(outcome);
  expect(show).not.toHaveBeenCalled();
});

test.each([{ token: undefined }, { customer: null }])('a login fails if the response contains %o', async (hole) => {
  const show = jest.spyOn(systemAlert, 'show').mockClear();
  simulateServer({ login: {}, verification: { ...session, ...hole } });
  await dispatch(login(number));
  expect(await dispatch(logInWithCode('12345'))).toBe('failed');
  expect(show).toHaveBeenCalledTimes(1);
  expect(user()).toMatchObject({ authToken: null, userData: null });
});

test('a login to another account removes the delivery address of the previous guest', async () => {
  const address = { customer_address_id: 3, latitude: 1, longitude: 2, location_name: '12 Quay' };
  simulateServer({ login: {}, verification: session });
  const logInWith = async () => {
    await dispatch(login(number));
    await dispatch(logInWithCode('12345'));
  };
  await logInWith();
  dispatch(actionDispatcher('SET_DELIVERY_ADDRESS', address));
  await logInWith();
  expect(store.getState().locationState.deliveryAddress).toEqual(address);
  simulateServer({ login: {}, verification: { ...session, customer: { ...customer, id: 2 } } });
  await logInWith();
  expect(store.getState().locationState.deliveryAddress).toBeNull();
});

test('the code for a new number can be checked while the code for the old number is still being checked', async () => {
  const server = simulateServer({ login: {}, verification: 'held' });
  await dispatch(login(number));
  const first = dispatch(logInWithCode('12345'));
  await dispatch(login({ ...number, mobileNumber: '9000000001' }));
  simulateServer({ verification: session });
  expect(await dispatch(logInWithCode('54321'))).toBe('loggedIn');
  await server.answerNext({});
  expect(await first).toBe('ignored');
});

test.each([
  ['a known guest sees no sign-up form', customer, [false, null]],
  ['a new guest is asked for their name', { ...customer, name: null }, [true, 'profile']],
])('after logging in, %s', async (_, who, [isSignUp, next]) => {
  simulateServer({ login: {}, verification: { ...session, customer: who } });
  dispatch(setLoginNextScreen('profile'));
  await dispatch(login(number));
  await dispatch(logInWithCode('12345'));
  expect([modals().isShowLoginModal, modals().isVisibleSignUpModal, modals().nextScreenAfterLogin]).toEqual([
    false,
    isSignUp,
    next,
  ]);
});

test('one alert shows all reasons for a refused profile change', async () => {
  const show = jest.spyOn(systemAlert, 'show').mockImplementation();
  simulateServer({
    'customers/': { success: false, errors: { email: ['No address', 'Too long'] }, message: 'Not saved' },
  });
  expect(await dispatch(updateUser({ email: 'x' }))).toBe(false);
  expect(show.mock.lastCall?.[0]).toMatchObject({ title: 'update', message: 'No address,Too long,Not saved' });
});
