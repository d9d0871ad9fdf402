import { delay } from 'es-toolkit/promise/delay';
import { setAppInternetStatus } from '@/store/setters/application';
import { store } from '@/store/store';
import type { ApiResult } from './client';
import { goOnAsking, keepAsking, untilAnswered } from './untilAnswered';

const told: ApiResult = { success: true, data: { success: true }, msg: '' };
const silence: ApiResult = { success: false, msg: '', isNetworkError: true };
const refusal: ApiResult = { success: false, msg: '', isNetworkError: false, error: { status: 404 } };

/** Gives these replies, the last one for good, and notes when it was asked. */
const server = (...replies: ApiResult[]) => {
  const start = Date.now();
  const askedAt: number[] = [];
  const ask = async () => {
    askedAt.push((Date.now() - start) / 1000);
    return (replies.length > 1 ? replies.shift() : replies[0]) as ApiResult;
  };
  return { ask, askedAt };
};

beforeEach(() => jest.useFakeTimers());

test.each([
  ['an answer', [told], {}, [0]],
  ['a refusal, which is one', [silence, refusal], {}, [0, 1]],
  ['one that comes late', [silence, silence, silence, told], {}, [0, 1, 3, 7]],
  ['silence for as long as anybody waits', [silence], { patience: 20_000 }, [0, 1, 3, 7, 15]],
])('is asked until there is %s', async (_, replies, limits, expected) => {
  const { ask, askedAt } = server(...replies);
  const last = replies.at(-1);
  const reply = goOnAsking(ask, { isWanted: () => true, ...limits });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await reply).toBe(last);
  expect(askedAt).toEqual(expected);
});

test('a question that has hung for as long as anybody waits is asked once more', async () => {
  const { ask, askedAt } = server(silence, told);
  const hanging = async () => {
    const reply = await ask();
    if (reply === silence) await delay(20_000);
    return reply;
  };
  const reply = goOnAsking(hanging, { isWanted: () => true, patience: 20_000 });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await reply).toBe(told);
  expect(askedAt).toEqual([0, 21]);
});

test('who waits gets the first reply at once, and who asks anew takes over', async () => {
  const ask = keepAsking();
  const [old, next] = [server(silence), server(silence, told)];
  const taken: ApiResult[] = [];
  const take = (reply: ApiResult) => void taken.push(reply);
  expect(await ask(old.ask, take)).toBe(silence);
  expect(await ask(next.ask, take)).toBe(silence);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(taken).toEqual([silence, silence, told]);
  expect([old.askedAt, next.askedAt]).toEqual([[0], [0, 1]]);
});

test('a silence that comes after the answer to a newer question takes nothing back', async () => {
  const ask = keepAsking();
  const taken: ApiResult[] = [];
  const take = (reply: ApiResult) => void taken.push(reply);
  void ask(() => delay(20_000).then(() => silence), take);
  await ask(server(told).ask, take);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(taken).toEqual([told]);
});

test('an answer counts, though a newer question has met silence since', async () => {
  const ask = keepAsking();
  const taken: ApiResult[] = [];
  const take = (reply: ApiResult) => void taken.push(reply);
  const slow = ask(() => delay(5000).then(() => told), take);
  void ask(server(silence).ask, take);
  await jest.advanceTimersByTimeAsync(5000);
  await slow;
  expect(taken).toEqual([silence, told]);
});

test('however often a silent server is asked for the same thing, one question goes on, at a moment of its own', async () => {
  const [ask, askElsewhere] = [untilAnswered(), untilAnswered()];
  const [old, next, other] = [server(silence), server(silence), server(silence)];
  const first = ask(old.ask);
  void ask(next.ask);
  void askElsewhere(other.ask);
  await jest.advanceTimersByTimeAsync(600_000);
  expect(await first).toBeUndefined();
  expect(old.askedAt).toEqual([0]);
  expect(next.askedAt.length).toBeGreaterThan(10);
  expect(next.askedAt).not.toEqual(other.askedAt);
});

test('a phone without a connection asks nobody, and goes on once it has one', async () => {
  const { ask, askedAt } = server(silence, told);
  const reply = goOnAsking(ask, { isWanted: () => true });
  store.dispatch(setAppInternetStatus(false));
  await jest.advanceTimersByTimeAsync(5000);
  store.dispatch(setAppInternetStatus(true));
  await jest.advanceTimersByTimeAsync(5000);
  expect(await reply).toBe(told);
  expect(askedAt).toEqual([0, 7]);
});
