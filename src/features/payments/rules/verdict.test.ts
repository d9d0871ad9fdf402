import type { ApiFailure } from '@/api/results';
import { answerIn, type PaymentAnswer, type Verdict, verdictOf } from './verdict';

const now = Date.now();
const asked = { money: 'asked for', pressedAt: now - 5000 } as const;
const card = { ...asked, isUnasked: true };
const taken = { ...asked, money: 'taken' } as const;

test.each<[string, Parameters<typeof verdictOf>[0], Record<PaymentAnswer, Verdict>]>([
  ['needs approval', asked, { paid: 'taken', refused: 'refused', pending: 'may pay again', silence: 'may pay again' }],
  ['needs no approval', card, { paid: 'taken', refused: 'refused', pending: 'must wait', silence: 'must wait' }],
  [
    'needs no approval and began ten seconds ago',
    { ...card, pressedAt: now - 10_000 },
    { paid: 'taken', refused: 'refused', pending: 'may pay again', silence: 'must wait' },
  ],
  [
    'needs no approval and whose request is still running',
    { ...card, pressedAt: now - 70_000, endedAt: null },
    { paid: 'taken', refused: 'refused', pending: 'must wait', silence: 'must wait' },
  ],
  [
    'needs no approval and whose request has been running for 20 minutes',
    { ...card, pressedAt: now - 20 * 60_000, endedAt: null },
    { paid: 'taken', refused: 'refused', pending: 'may pay again', silence: 'must wait' },
  ],
  [
    'needs no approval and whose slow request has just ended',
    { ...card, pressedAt: now - 70_000, endedAt: now - 5000 },
    { paid: 'taken', refused: 'refused', pending: 'must wait', silence: 'must wait' },
  ],
  ['is known to be taken', taken, { paid: 'taken', refused: 'refused', pending: 'taken', silence: 'taken' }],
])('what each answer means for a payment that %s', (_, payment, verdicts) => {
  const answers = Object.keys(verdicts) as PaymentAnswer[];
  expect(Object.fromEntries(answers.map((answer) => [answer, verdictOf(payment, answer)]))).toEqual(verdicts);
});

const refusal: ApiFailure = {
  success: false,
  msg: '',
  isNetworkError: false,
  error: { data: { message: 'Sold out' } },
};
const withStatus = (status: number) => ({ ...refusal, error: { status }, statusCode: status });

test.each<[string, ApiFailure, PaymentAnswer]>([
  ['refuses to look at the cart', refusal, 'pending'],
  ['does not find the cart', withStatus(404), 'pending'],
  ['rejects the login', withStatus(401), 'silence'],
  ['is too busy', withStatus(429), 'silence'],
  ['breaks down', withStatus(503), 'silence'],
  ['can’t be reached', { success: false, msg: '', isNetworkError: true }, 'silence'],
])('the result of a payment check if the server %s', (_, reply, answer) => expect(answerIn(reply)).toBe(answer));
