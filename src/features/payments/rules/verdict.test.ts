import { type Answer, type Verdict, verdictOf } from './verdict';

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
  ['taken', taken, { paid: 'taken', refused: 'refused', pending: 'taken', silence: 'taken' }],
])('what answers mean for a payment that is %s', (_, payment, verdicts) => {
  const answers = Object.keys(verdicts) as Answer[];
  expect(Object.fromEntries(answers.map((answer) => [answer, verdictOf(payment, answer, now)]))).toEqual(verdicts);
});
