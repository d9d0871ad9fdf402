import type { AvailablePayment } from '@/constants/records/payment';
import { flows } from './flows';
import { cardMethodId } from './methodIdOf';
import { hasOptions, narrowedToGateway, optionList, withoutGateway } from './optionList';

const all: AvailablePayment[] = [
  ['cash', 'CASH_ON_DELIVERY', 1],
  ['cash', 'PAY_LATTER', 2],
  ['paytm', 'BALANCE', 3],
  ['paytm', 'UPI', 4],
  ['paytm', 'UPI_INTENT', 5],
  ['ccavenue', 'CCAVENUE', 6],
].map(([payment_provider, payment_method, payment_method_id]) => ({
  payment_provider: String(payment_provider),
  payment_method: String(payment_method),
  payment_method_id: Number(payment_method_id),
}));
const methodsIn = ({ renderingFormate = [] }: ReturnType<typeof optionList>) =>
  renderingFormate.map(({ payment_method }) => payment_method);

test.each([
  ['cart', 'delivery', 'delivery', ['CASH_ON_DELIVERY', 'BALANCE', 'UPI', 'UPI_INTENT', 'CCAVENUE']],
  ['cart', 'dine_in', 'fine_dine', ['PAY_LATTER', 'BALANCE', 'UPI', 'UPI_INTENT', 'CCAVENUE']],
  ['cart', 'dine_in', 'qsr', ['CASH_ON_DELIVERY', 'BALANCE', 'UPI', 'UPI_INTENT', 'CCAVENUE']],
  ['table', 'dine_in', 'fine_dine', ['UPI', 'UPI_INTENT']],
  ['bill', 'dine_in', 'fine_dine', ['UPI', 'UPI_INTENT']],
] as const)('for a %s in the mode %s (%s) the guest can choose %j', (flow, modeKey, modeKind, methods) => {
  expect(methodsIn(optionList(all, { notOffered: flows[flow].notOffered, modeKey, modeKind }))).toEqual(methods);
});

const cards = ['CREDIT_CARD', 'DEBIT_CARD'].map((payment_method, place) => ({
  payment_provider: 'paytm',
  payment_method,
  payment_method_id: 11 + place,
}));
const stripe = { payment_provider: 'stripe', payment_method: 'CREDIT_CARD/DEBIT_CARD', payment_method_id: 21 };
const occasion = { notOffered: flows.cart.notOffered, modeKey: 'delivery' } as const;
const rowsIn = (options: ReturnType<typeof optionList>) =>
  options.renderingFormate?.map(({ components }) => components.length);

test.each([
  [undefined, true],
  [null, true],
  [1, true],
  ['1', true],
  [false, false],
  [0, false],
  ['0', false],
])('a method whose switch says %j is on: %s', (active, isOn) => {
  const [entry] = optionList([{ ...stripe, active: active as boolean }], occasion).renderingFormate ?? [];
  expect(entry?.active).toBe(isOn);
});

test('only the first card method draws rows', () => {
  expect(rowsIn(optionList([stripe, ...cards], occasion))).toEqual([2, 0, 0]);
});

test('a switched-off card method passes its rows on, and new cards are paid by the one that is left', () => {
  const options = optionList(cards, occasion);
  expect(cardMethodId(options)).toBe(11);
  const narrowed = narrowedToGateway(options, ['DEBIT_CARD']);
  expect(rowsIn(narrowed)).toEqual([2]);
  expect(cardMethodId(narrowed)).toBe(12);
});

test('a list without rows is as good as none', () => {
  expect(optionList([], occasion)).toEqual({});
  expect(hasOptions(narrowedToGateway(optionList(cards, occasion), []))).toBe(false);
  expect(hasOptions(optionList(cards, occasion))).toBe(true);
  const apps = all.filter(({ payment_method }) => payment_method === 'UPI_INTENT');
  expect(hasOptions(optionList(apps, occasion), false)).toBe(false);
  expect(withoutGateway(optionList([...cards, stripe], occasion))).toEqual(optionList([stripe], occasion));
});
