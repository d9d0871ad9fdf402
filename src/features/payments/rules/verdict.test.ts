import type { ApiFailure } from '@/api/results';
import { answerIn, type PaymentAnswer, type Verdict, verdictOf } from './verdict';

const now = Date.now();
const asked = { money: 'asked for', pressedAt: now - 5000 } as const;
const card = { ...asked, isUnasked: true };
const taken = { ...asked, money: 'taken' } as const;

test.each<[string, Record<PaymentAnswer, Verdict>, Parameters<typeof verdictOf>[0]]>([
  ['needs approval', { paid: 'taken', refused: 'refused', pending: 'may pay again', silence: 'may pay again' }, asked],
  ['needs no approval', { paid: 'taken', refused: 'refused', pending: 'must wait', silence: 'must wait' }, card],
  [
    'needs no approval and began ten seconds ago',
    { paid: 'taken', refused: 'refused', pending: 'may pay again', silence: 'must wait' },
    { ...card, pressedAt: now - 10_000 },
  ],
  [
    'needs no approval and whose request is still running',
    { paid: 'taken', refused: 'refused', pending: 'must wait', silence: 'must wait' },
    { ...card, pressedAt: now - 70_000, endedAt: null },
  ],
  [
    'needs no approval and whose request has been running for 20 minutes',
    { paid: 'taken', refused: 'refused', pending: 'may pay again', silence: 'must wait' },
    { ...card, pressedAt: now - 20 * 60_000, endedAt: null },
  ],
  [
    'needs no approval and whose slow request has just ended',
    { paid: 'taken', refused: 'refused', pending: 'must wait', silence: 'must wait' },
    { ...card, pressedAt: now - 70_000, endedAt: now - 5000 },
  ],
  ['is known to be taken', { paid: 'taken', refused: 'refused', pending: 'taken', silence: 'taken' }, taken],
])('for a payment that %s, the answers lead to the verdicts %j', (_, verdicts, payment) => {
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

test.each<[string, PaymentAnswer, ApiFailure]>([
  ['refuses to look at the cart', 'pending', refusal],
  ['does not find the cart', 'pending', withStatus(404)],
  ['rejects the login', 'silence', withStatus(401)],
  ['is too busy', 'silence', withStatus(429)],
  ['breaks down', 'silence', withStatus(503)],
  ['cannot be reached', 'silence', { success: false, msg: '', isNetworkError: true }],
])('if the server %s, the payment check returns "%s"', (_, answer, reply) => expect(answerIn(reply)).toBe(answer));
