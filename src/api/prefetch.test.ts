import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { getPrefetched, prefetch } from './prefetch';
import { simulateServer } from './server.fixture';

const changeLanguage = () =>
  store.dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: 'hi', languageId: 2 }));
const logIn = () => store.dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { authToken: 'guest' } });

test.each([
  ['a prefetched response is only used once', () => {}, 1],
  ['a prefetched response expires within half a minute', () => jest.advanceTimersByTime(30_000), 2],
  ['a prefetched response is not used in another language', changeLanguage, 2],
  ['a prefetched response is not used for another guest', logIn, 2],
])('%s', async (_, change, requests) => {
  jest.useFakeTimers();
  const { received, waiting } = simulateServer({ '/menu': 500 });
  prefetch('/menu', { limit: 1 });
  await waiting();
  change();
  expect(await getPrefetched('/menu', { limit: 1 })).toMatchObject({ success: false });
  expect(received).toHaveLength(requests);
  await getPrefetched('/menu', { limit: 1 });
  expect(received).toHaveLength(requests + 1);
});
