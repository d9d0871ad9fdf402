import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { prefetch, getPrefetched } from './prefetch';
import { playServer } from './server.fixture';

const changeLanguage = () =>
  store.dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: 'hi', languageId: 2 }));
const logIn = () => store.dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { authToken: 'guest' } });

test.each([
  ['at once', () => {}, 1],
  ['after half a minute', () => jest.advanceTimersByTime(30_000), 2],
  ['in another language', changeLanguage, 2],
  ['as another guest', logIn, 2],
])('what was asked ahead is needed %s', async (_, meanwhile, requests) => {
  jest.useFakeTimers();
  const { received, waiting } = playServer({ '/menu': 500 });
  prefetch('/menu', { limit: 1 });
  await waiting();
  meanwhile();
  expect(await getPrefetched('/menu', { limit: 1 })).toMatchObject({ success: false });
  expect(received).toHaveLength(requests);
  await getPrefetched('/menu', { limit: 1 });
  expect(received).toHaveLength(requests + 1);
});
