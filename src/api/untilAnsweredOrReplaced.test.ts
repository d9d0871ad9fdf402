import { delay } from 'es-toolkit/promise/delay';
import { setAppInternetStatus } from '@/store/setters/application';
import { store } from '@/store/store';
import { keepAsking } from './keepAsking';
import type { ApiResult } from './results';
import { retryOnSilence } from './retryOnSilence';
import { untilAnsweredOrReplaced } from './untilAnsweredOrReplaced';

const answer: ApiResult = { success: true, data: { success: true }, msg: '' };
const silence: ApiResult = { success: false, msg: '', isNetworkError: true };
const refusal: ApiResult = { success: false, msg: '', isNetworkError: false, error: { status: 404 } };

/** Simulates a server that sends `replies` in order and repeats the last one. `queriedAt` is in seconds. */
const server = (...replies: ApiResult[]) => {
  const start = Date.now();
  const queriedAt: number[] = [];
  const query = async () => {
    queriedAt.push((Date.now() - start) / 1000);
    return (replies.length > 1 ? replies.shift() : replies[0]) as ApiResult;
  };
  return { query, queriedAt };
};

beforeEach(() => jest.useFakeTimers());

test.each([
  ['is not repeated if the server answers', [answer], {}, [0]],
  ['is not repeated after a refusal', [silence, refusal], {}, [0, 1]],
  ['is repeated with growing pauses until the server answers', [silence, silence, silence, answer], {}, [0, 1, 3, 7]],
  ['is not repeated after the timeout', [silence], { timeout: 20_000 }, [0, 1, 3, 7, 15]],
])('a query %s', async (_, replies, options, expected) => {
  const { query, queriedAt } = server(...replies);
  const last = replies.at(-1);
  const reply = retryOnSilence(query, { isWanted: () => true, ...options });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await reply).toBe(last);
  expect(queriedAt).toEqual(expected);
});

test('a query that has hung for the whole timeout is repeated once', async () => {
  const { query, queriedAt } = server(silence, answer);
  const hanging = async () => {
    const reply = await query();
    if (reply === silence) await delay(20_000);
    return reply;
  };
  const reply = retryOnSilence(hanging, { isWanted: () => true, timeout: 20_000 });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await reply).toBe(answer);
  expect(queriedAt).toEqual([0, 21]);
});

test('a newer query stops the retries of the older one', async () => {
  const query = keepAsking();
  const [old, next] = [server(silence), server(silence, answer)];
  const applied: ApiResult[] = [];
  const apply = (reply: ApiResult) => void applied.push(reply);
  expect(await query(old.query, apply)).toBe(silence);
  expect(await query(next.query, apply)).toBe(silence);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(applied).toEqual([silence, silence, answer]);
  expect([old.queriedAt, next.queriedAt]).toEqual([[0], [0, 1]]);
});

test('an older query that fails late does not replace a newer answer', async () => {
  const query = keepAsking();
  const applied: ApiResult[] = [];
  const apply = (reply: ApiResult) => void applied.push(reply);
  void query(() => delay(20_000).then(() => silence), apply);
  await query(server(answer).query, apply);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(applied).toEqual([answer]);
});

test('a late answer is used if the newer query has failed', async () => {
  const query = keepAsking();
  const applied: ApiResult[] = [];
  const apply = (reply: ApiResult) => void applied.push(reply);
  const slow = query(() => delay(5000).then(() => answer), apply);
  void query(server(silence).query, apply);
  await jest.advanceTimersByTimeAsync(5000);
  await slow;
  expect(applied).toEqual([silence, answer]);
});

test('only the newest call keeps retrying while the server is silent', async () => {
  const [query, queryElsewhere] = [untilAnsweredOrReplaced(), untilAnsweredOrReplaced()];
  const [old, next, other] = [server(silence), server(silence), server(silence)];
  const first = query(old.query);
  void query(next.query);
  void queryElsewhere(other.query);
  await jest.advanceTimersByTimeAsync(600_000);
  expect(await first).toBeUndefined();
  expect(old.queriedAt).toEqual([0]);
  expect(next.queriedAt.length).toBeGreaterThan(10);
  expect(next.queriedAt).not.toEqual(other.queriedAt);
});

test('retries pause while the phone is offline', async () => {
  const { query, queriedAt } = server(silence, answer);
  const reply = retryOnSilence(query, { isWanted: () => true });
  store.dispatch(setAppInternetStatus(false));
  await jest.advanceTimersByTimeAsync(5000);
  store.dispatch(setAppInternetStatus(true));
  await jest.advanceTimersByTimeAsync(5000);
  expect(await reply).toBe(answer);
  expect(queriedAt).toEqual([0, 7]);
});
