import { simulateServer } from '@/api/server.fixture';
import { systemAlert } from '@/platform/systemAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { fetchLanguageLabels, fetchNewLabels } from './fetchLanguageLabels';
import { fetchLanguageList } from './fetchLanguageList';
import { fetchRestaurantLegals } from './fetchRestaurantLegals';
import { fetchRestaurantSettings } from './fetchRestaurantSettings';
import { setAppLanguage } from './setAppLanguage';

const { dispatch } = store;
const application = () => store.getState().applicationState;
const speak = (languageCode: string, languageId: number) =>
  dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode, languageId }));

beforeEach(() => {
  const settings = { baseUrl: 'https://server.example/', restaurantId: 1 };
  dispatch(actionDispatcher('SET_APP_DEVELOPMENT_MODE_SETTINGS', settings));
  speak('en', 1);
});

test.each([[500], ['offline' as const]])('the current settings stay if the request fails (%s)', async (answer) => {
  const restaurant = { restaurant_name: 'Tandoor House', outlets_count: 3, show_enquiry_banner: 0 };
  simulateServer({ settings: { restaurant } });
  await dispatch(fetchRestaurantSettings());
  simulateServer({ settings: answer });
  await dispatch(fetchRestaurantSettings());
  expect(application()).toMatchObject({
    restaurantName: 'Tandoor House',
    outletCount: 3,
    isShowEnquiryBanner: false,
    isLoadingRestaurantSettings: false,
  });
});

test('legal pages without text are left out', async () => {
  simulateServer({ legal: { legal: { return_policy: 'Within a day', contact_us: 'Call us', about_us: '' } } });
  await dispatch(fetchRestaurantLegals());
  expect(application().restaurantLegals.map(({ name }) => name)).toEqual(['contact_us', 'return_policy']);
  simulateServer({ legal: { legal: null } });
  await dispatch(fetchRestaurantLegals());
  expect(application()).toMatchObject({ restaurantLegals: [], accountDeletionWarning: '' });
});

test("analytics uses the restaurant's language id for English", async () => {
  const languages = [{ language: 'en', language_id: 7, language_label: 'English' }];
  simulateServer({ languages: { languages } });
  await dispatch(fetchLanguageList());
  expect(application().eventLanguageId).toBe(7);
  simulateServer({ languages: 500 });
  await dispatch(fetchLanguageList());
  expect(application()).toMatchObject({ eventLanguageId: 1, languageList: languages });
});

test('languages without a code or an id are left out', async () => {
  const language = { language: 'gu', language_id: 2, language_label: 'Gujarati' };
  const holes = [{ language: null }, { language_id: null }];
  simulateServer({ languages: { languages: [language, ...holes.map((hole) => ({ ...language, ...hole }))] } });
  await dispatch(fetchLanguageList());
  expect(application().languageList).toEqual([language]);
});

test('labels in the old language are dropped if they arrive after the language has changed', async () => {
  const server = simulateServer({
    'en/restaurants/1/languages-labels': 'held',
    'gu/restaurants/1/languages-labels': { language_labels: { cart: 'કાર્ટ' } },
  });
  const first = dispatch(fetchLanguageLabels());
  const english = await server.next();
  speak('gu', 2);
  await dispatch(fetchLanguageLabels());
  await english.answer({ language_labels: { cart: 'Cart' } });
  await first;
  expect(application()).toMatchObject({ languageLabels: { cart: 'કાર્ટ' }, is_loading_language_labels: false });
});

test.each([
  ['shows no alert if a retry succeeds', { language_labels: { cart: 'कार्ट' } }, 0],
  ['shows an alert if all retries fail', 'offline' as const, 1],
])('changing the language %s', async (_, later, alerts) => {
  jest.useFakeTimers();
  const show = jest.spyOn(systemAlert, 'show').mockReset();
  simulateServer({ 'languages-labels': 'offline' });
  void dispatch(fetchNewLabels());
  await jest.advanceTimersByTimeAsync(500);
  simulateServer({ 'languages-labels': later });
  await jest.advanceTimersByTimeAsync(30_000);
  jest.useRealTimers();
  expect(show).toHaveBeenCalledTimes(alerts);
});

test('if the guest chooses two languages in a row, the second one stays', async () => {
  dispatch(actionDispatcher('REGISTER_DEVICE_COMPLETE', { userDeviceId: 7, signedKey: null }));
  const slow = simulateServer({ 'devices/7': 'held' });
  const first = dispatch(setAppLanguage({ language: 'gu', language_id: 2 }));
  simulateServer({ 'devices/7': 500 });
  await dispatch(setAppLanguage({ language: 'hi', language_id: 3 }));
  await slow.answerNext({});
  await first;
  expect(application()).toMatchObject({ language: 'hi', languageId: 3 });
});

test('a removed language is replaced, even if the first request for the languages fails', async () => {
  const steps = { appLaunchScreen: true, languageScreen: true, notificationScreen: true, locationScreen: true };
  dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', { ...steps, registrationComplete: true }));
  const languages = [{ language: 'hi', language_id: 3, language_label: 'Hindi' }];
  dispatch(
    actionDispatcher('FETCH_LANGUAGE_LIST_COMPLETE', [
      { language: 'en', language_id: 1, language_label: 'English' },
      ...languages,
    ]),
  );
  jest.useFakeTimers();
  simulateServer({ languages: 'offline' });
  await dispatch(fetchLanguageList());
  simulateServer({ languages: { languages } });
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect(application().language).toBe('hi');
});
