import { keyValueStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';
import { actionDispatcher } from './actionDispatcher';

const records = ['root', 'userState', 'applicationState', 'cartState', 'locationState', 'uiModalsState', 'orderState'];

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const put = (record: string, fields: object) => keyValueStore.write(`store:${record}`, JSON.stringify(fields));

/** Starts the store as a new launch of the app would. The records are read in the given order. */
const start = (order = records, prepare = () => {}) => {
  jest.resetModules();
  const storage =
    jest.requireActual<typeof import('@/platform/keyValueStore')>('@/platform/keyValueStore').keyValueStore;
  const { read } = storage;
  storage.read = async (key) => {
    await pause(3 * order.indexOf(key.replace('store:', '')));
    return read(key);
  };
  prepare();
  return jest.requireActual<typeof import('./store')>('./store');
};

const startAndRead = async (order?: string[], prepare?: () => void) => {
  const { store, persistor } = start(order, prepare);
  await persistor.whenReady();
  return store;
};

const login = actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', {
  userData: { id: 1, name: 'Asha' },
  authToken: 'secret',
  isclubMembership: true,
  membership: false,
});

beforeEach(() => localStorage.clear());

test('the first launch deletes the login of an earlier installation', async () => {
  await secureStore.write('authToken', 'secret');
  const { store, persistor } = start();
  const initial = store.getState();
  await persistor.whenReady();
  expect(store.getState()).toEqual(initial);
  expect(await secureStore.read('authToken')).toBeNull();
});

test.each([[records], [records.toReversed()]])(
  'a restart restores the stored state when its records are read in the order %j',
  async (order) => {
    const before = await startAndRead();
    before.dispatch(actionDispatcher('REGISTER_DEVICE_COMPLETE', { userDeviceId: 7, signedKey: 'key' }));
    before.dispatch(login);
    before.dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: 'gu', languageId: 2 }));
    before.dispatch(actionDispatcher('CHANGE_HEADER', 'Soups'));
    before.dispatch(actionDispatcher('SET_CART_ID', 12));
    await pause(10);
    expect(await keyValueStore.read('store:userState')).not.toContain('secret');

    const { userState, applicationState, cartState } = (await startAndRead(order)).getState();
    expect(userState).toMatchObject({ ...login.payload, userDeviceId: 7, signedKey: null });
    expect(applicationState).toMatchObject({ language: 'gu', languageId: 2, currentHeader: '' });
    expect(cartState.cartId).toBe(12);
  },
);

test('an app update brings its own server and restaurant, unless developer mode has changed them', async () => {
  const startBuild = (name: string) => {
    globalThis.buildSettings = { BASE_URL: `https://${name}.example/`, RESTAURANT_ID: name };
    return startAndRead();
  };
  const before = await startBuild('old');
  before.dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: 'gu', languageId: 2 }));
  await pause(10);
  const updated = await startBuild('new');
  const own = { baseUrl: 'https://new.example/', restaurantId: 'new' };
  expect(updated.getState().applicationState).toMatchObject({ ...own, language: 'gu' });

  const chosen = { ...own, baseUrl: 'https://testing.example/' };
  updated.dispatch(actionDispatcher('SET_APP_DEVELOPMENT_MODE_SETTINGS', chosen));
  await pause(10);
  expect((await startBuild('newer')).getState().applicationState).toMatchObject(chosen);
  delete globalThis.buildSettings;
});

test('a change made before the stored state is read is merged into it', async () => {
  await put('applicationState', { language: 'gu', outletCount: 3 });
  const { store, persistor } = start();
  store.dispatch(actionDispatcher('SET_IS_TRACKING_REQUESTED', true));
  await persistor.whenReady();
  await pause(10);
  expect((await startAndRead()).getState().applicationState).toMatchObject({
    language: 'gu',
    outletCount: 3,
    isRequestedTracking: true,
  });
});

test.each([
  ['no readable line', 'a stroke of lightning', { language: 'en', outletCount: 0 }],
  [
    'a damaged field',
    '{"language":"gu"}\n{"languageList":[{"langu\n{"outletCount":3}',
    { language: 'gu', outletCount: 3 },
  ],
  [
    'fields of the wrong type',
    '{"languageList":"none","languageLabels":null,"language":null,"outletCount":3}',
    { languageList: [], languageLabels: {}, language: 'en', outletCount: 3 },
  ],
  [
    'a field that is no longer stored',
    '{"currentHeader":"Soups","outletCount":3}',
    { currentHeader: '', outletCount: 3 },
  ],
])('the store restores what it can from a record with %s', async (_, text, expected) => {
  await keyValueStore.write('store:applicationState', text);
  await put('cartState', { cartId: 12 });
  const { applicationState, cartState } = (await startAndRead()).getState();
  expect(applicationState).toMatchObject(expected);
  expect(cartState.cartId).toBe(12);
});

test('a login token from an old record moves to secure storage', async () => {
  await put('userState', { authToken: 'secret', userData: { id: 1 }, userDeviceId: 7 });
  expect((await startAndRead()).getState().userState).toMatchObject({ authToken: 'secret', userDeviceId: 7 });
  expect(await keyValueStore.read('store:userState')).not.toContain('secret');
  expect((await startAndRead()).getState().userState).toMatchObject({ authToken: 'secret', userDeviceId: 7 });
});

test('a guest whose login token is missing is logged out', async () => {
  (await startAndRead()).dispatch(login);
  await pause(10);
  await secureStore.remove('authToken');
  expect((await startAndRead()).getState().userState).toMatchObject({
    authToken: null,
    userData: null,
    isclubMembership: false,
  });
});

test('guests stay logged in if secure storage fails after their login', async () => {
  (await startAndRead()).dispatch(login);
  await pause(10);
  const store = await startAndRead();
  const safe = jest.requireActual<typeof import('@/platform/secureStore')>('@/platform/secureStore').secureStore;
  safe.write = () => Promise.reject(new Error('The safe is locked'));
  store.dispatch(actionDispatcher('SET_USER_HAS_CLUB_MEMBERSHIP', false));
  await pause(10);
  expect((await startAndRead()).getState().userState).toMatchObject({ authToken: 'secret', isclubMembership: false });
});

const failReads = (name: 'keyValueStore' | 'secureStore', failures: number) => {
  const storage = jest.requireActual<Record<string, typeof secureStore>>(`@/platform/${name}`)[name]!;
  const { read } = storage;
  const attempts: Record<string, number> = {};
  storage.read = (key) => {
    attempts[key] = (attempts[key] ?? 0) + 1;
    return attempts[key] > failures ? read(key) : Promise.reject(new Error('Busy'));
  };
};

test.each([
  ['keyValueStore', 'once', 1, 'secret', 'gu'],
  ['keyValueStore', 'throughout a launch', 99, null, 'en'],
  ['secureStore', 'once', 1, 'secret', 'gu'],
  ['secureStore', 'throughout a launch', 99, null, 'gu'],
] as const)('no stored state is lost permanently if %s fails %s', async (storage, _, failures, authToken, language) => {
  const before = await startAndRead();
  before.dispatch(login);
  before.dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: 'gu', languageId: 2 }));
  await pause(10);

  const store = await startAndRead(records, () => failReads(storage, failures));
  expect(store.getState().userState.authToken).toBe(authToken);
  expect(store.getState().applicationState.language).toBe(language);
  store.dispatch(actionDispatcher('SET_USER_HAS_CLUB_MEMBERSHIP', false));
  store.dispatch(actionDispatcher('SET_IS_TRACKING_REQUESTED', true));
  await pause(10);

  const next = (await startAndRead()).getState();
  expect(next.userState.authToken).toBe('secret');
  expect(next.applicationState.language).toBe('gu');
});

test('a new login is stored even if the previous one could not be read', async () => {
  await put('userState', { authToken: true, userData: { id: 9 } });
  const store = await startAndRead(records, () => failReads('keyValueStore', 99));
  store.dispatch(login);
  await pause(10);
  expect((await startAndRead()).getState().userState).toMatchObject({ authToken: 'secret', userData: { id: 1 } });
});

test('guests stay logged out after a restart', async () => {
  const store = await startAndRead();
  store.dispatch(login);
  await pause(10);
  store.dispatch(actionDispatcher('LOGOUT_COMPLETE'));
  await pause(10);
  expect((await startAndRead()).getState().userState).toMatchObject({ authToken: null, userData: null });
  expect(await secureStore.read('authToken')).toBeNull();
});

test.each([
  ['only the notification permission from a root record without a version', {}, true, true],
  ['nothing from a root record of the current version', { version: 1 }, undefined, undefined],
])('the app restores %s', async (_, version, hasNotificationPermission, notificationScreen) => {
  await put('root', { ...version, applicationState: { hasNotificationPermission: true, language: 'gu' } });
  await put('cartState', { cartId: 12 });
  const { applicationState, cartState } = (await startAndRead(records.toReversed())).getState();
  expect(cartState.cartId).toBe(12);
  expect(applicationState.language).toBe('en');
  expect(applicationState.hasNotificationPermission).toBe(hasNotificationPermission);
  expect(applicationState.intro_tracking_data?.notificationScreen).toBe(notificationScreen);
});
