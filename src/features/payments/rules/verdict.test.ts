import type { ApiFailure } from '@/api/client';
import { type Answer, answerIn, type Verdict, verdictOf } from './verdict';

const now = Date.now();
const asked = { money: 'asked for', pressedAt: now - 5000 } as const;
const card = { ...asked, isUnasked: true };
const taken = { ...asked, money: 'taken' } as const;

test.each<[string, Parameters<typeof verdictOf>[0], Record<Answer, Verdict>]>([
  ['approved by the guest', asked, { paid: 'taken', refused: 'refused', pending: 'free', silence: 'free' }],
  ['charged at once', card, { paid: 'taken', refused: 'refused', pending: 'open', silence: 'open' }],
  [
    'charged at once ten seconds ago',
    { ...card, pressedAt: now - 10_000 },
    { paid: 'taken', refused: 'refused', pending: 'free', silence: 'open' },
  ],
  [
    'charged at once, while the request still hangs',
    { ...card, pressedAt: now - 70_000, endedAt: null },
    { paid: 'taken', refused: 'refused', pending: 'open', silence: 'open' },
  ],
  [
    'charged at once, while the request hangs for ever',
    { ...card, pressedAt: now - 20 * 60_000, endedAt: null },
    { paid: 'taken', refused: 'refused', pending: 'free', silence: 'open' },
  ],
  [
    'charged at once by a request that has hung for long',
    { ...card, pressedAt: now - 70_000, endedAt: now - 5000 },
    { paid: 'taken', refused: 'refused', pending: 'open', silence: 'open' },
  ],
  ['taken', taken, { paid: 'taken', refused: 'refused', pending: 'taken', silence: 'taken' }],
])('what answers mean for a payment that is %s', (_, payment, verdicts) => {
  const answers = Object.keys(verdicts) as Answer[];
  expect(Object.fromEntries(answers.map((answer) => [answer, verdictOf(payment, answer)]))).toEqual(verdicts);
});

const refusal: ApiFailure = {
  success: false,
  msg: '',
  isNetworkError: false,
  error: { data: { message: 'Sold out' } },
};
const withStatus = (status: number) => ({ ...refusal, error: { status }, statusCode: status });

test.each<[string, ApiFailure, Answer]>([
  ['refuses to look at the cart', refusal, 'pending'],
  ['does not find it', withStatus(404), 'pending'],
  ['knows no such login', withStatus(401), 'silence'],
  ['is too busy', withStatus(429), 'silence'],
  ['breaks down', withStatus(503), 'silence'],
  ['can’t be reached', { success: false, msg: '', isNetworkError: true }, 'silence'],
])('what a platform that %s says of a payment', (_, reply, answer) => expect(answerIn(reply)).toBe(answer));
