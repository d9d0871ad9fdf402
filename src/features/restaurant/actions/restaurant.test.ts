import { playServer } from '@/api/server.fixture';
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

test.each([[500], ['offline' as const]])('settings answered with %s keep what is held', async (answer) => {
  const restaurant = { restaurant_name: 'Tandoor House', outlets_count: 3, show_enquiry_banner: 0 };
  playServer({ settings: { restaurant } });
  await dispatch(fetchRestaurantSettings());
  playServer({ settings: answer });
  await dispatch(fetchRestaurantSettings());
  expect(application()).toMatchObject({
    restaurantName: 'Tandoor House',
    outletCount: 3,
    isShowEnquiryBanner: false,
    isLoadingRestaurantSettings: false,
  });
});

test('legal pages come in their order, without those that have no text', async () => {
  playServer({ legal: { legal: { return_policy: 'Within a day', contact_us: 'Call us', about_us: '' } } });
  await dispatch(fetchRestaurantLegals());
  expect(application().restaurantLegals.map(({ name }) => name)).toEqual(['contact_us', 'return_policy']);
  playServer({ legal: { legal: null } });
  await dispatch(fetchRestaurantLegals());
  expect(application()).toMatchObject({ restaurantLegals: [], accountDeletionWarning: '' });
});

test('analytics follows the number that English has, else the usual one', async () => {
  const languages = [{ language: 'en', language_id: 7, language_label: 'English' }];
  playServer({ languages: { languages } });
  await dispatch(fetchLanguageList());
  expect(application().eventLanguageId).toBe(7);
  playServer({ languages: 500 });
  await dispatch(fetchLanguageList());
  expect(application()).toMatchObject({ eventLanguageId: 1, languageList: languages });
});

test('a language is only offered with the code and the number by which it is asked for', async () => {
  const language = { language: 'gu', language_id: 2, language_label: 'Gujarati' };
  const holes = [{ language: null }, { language_id: null }];
  playServer({ languages: { languages: [language, ...holes.map((hole) => ({ ...language, ...hole }))] } });
  await dispatch(fetchLanguageList());
  expect(application().languageList).toEqual([language]);
});

test('labels that arrive in a language already left are dropped', async () => {
  const server = playServer({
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
  ['says nothing of a lost answer when the next one comes', { language_labels: { cart: 'कार्ट' } }, 0],
  ['is told to the guest when the app still speaks the one before', 'offline' as const, 1],
])('a change of language %s', async (_, later, alerts) => {
  jest.useFakeTimers();
  const show = jest.spyOn(systemAlert, 'show').mockReset();
  playServer({ 'languages-labels': 'offline' });
  void dispatch(fetchNewLabels());
  await jest.advanceTimersByTimeAsync(500);
  playServer({ 'languages-labels': later });
  await jest.advanceTimersByTimeAsync(30_000);
  jest.useRealTimers();
  expect(show).toHaveBeenCalledTimes(alerts);
});

test('of two languages chosen in a row the later one holds, whichever the server takes first', async () => {
  dispatch(actionDispatcher('REGISTER_DEVICE_COMPLETE', { userDeviceId: 7, signedKey: null }));
  const slow = playServer({ 'devices/7': 'held' });
  const first = dispatch(setAppLanguage({ language: 'gu', language_id: 2 }));
  playServer({ 'devices/7': 500 });
  await dispatch(setAppLanguage({ language: 'hi', language_id: 3 }));
  await slow.answerNext({});
  await first;
  expect(application()).toMatchObject({ language: 'hi', languageId: 3 });
});

test('a guest whose language the restaurant has given up reads another one, though the first answer is lost', async () => {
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
  playServer({ languages: 'offline' });
  await dispatch(fetchLanguageList());
  playServer({ languages: { languages } });
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect(application().language).toBe('hi');
});
