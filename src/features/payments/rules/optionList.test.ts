import type { AvailablePayment } from '@/constants/records/payment';
import { flows } from './flows';
import { cardMethodId } from './methodIdOf';
import { hasOptions, optionList, withoutGateway, withGatewayMethods } from './optionList';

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
] as const)('for a %s payment in %s mode (%s), the guest can choose from %j', (flow, modeKey, modeKind, methods) => {
  expect(methodsIn(optionList(all, { notOffered: flows[flow].notOffered, modeKey, modeKind }))).toEqual(methods);
});

const cards = ['CREDIT_CARD', 'DEBIT_CARD'].map((payment_method, index) => ({
  payment_provider: 'paytm',
  payment_method,
  payment_method_id: 11 + index,
}));
const stripe = { payment_provider: 'stripe', payment_method: 'CREDIT_CARD/DEBIT_CARD', payment_method_id: 21 };
const criteria = { notOffered: flows.cart.notOffered, modeKey: 'delivery' } as const;
const rowsIn = (options: ReturnType<typeof optionList>) =>
  options.renderingFormate?.map(({ components }) => components.length);

test.each([
  [undefined, 'on'],
  [null, 'on'],
  [1, 'on'],
  ['1', 'on'],
  [false, 'off'],
  [0, 'off'],
  ['0', 'off'],
])('a payment method with the active flag %j is %s', (active, expected) => {
  const [entry] = optionList([{ ...stripe, active: active as boolean }], criteria).renderingFormate ?? [];
  expect(entry?.active).toBe(expected === 'on');
});

test('all card methods share one row for new cards and one for saved cards', () => {
  expect(rowsIn(optionList([stripe, ...cards], criteria))).toEqual([2, 0, 0]);
});

test('new cards are charged as debit cards if the gateway rejects credit cards', () => {
  const options = optionList(cards, criteria);
  expect(cardMethodId(options)).toBe(11);
  const narrowed = withGatewayMethods(options, ['DEBIT_CARD']);
  expect(rowsIn(narrowed)).toEqual([2]);
  expect(cardMethodId(narrowed)).toBe(12);
});

test('a guest has no payment options if none of the methods has a row on the payment screen', () => {
  expect(optionList([], criteria)).toEqual({});
  expect(hasOptions(withGatewayMethods(optionList(cards, criteria), []))).toBe(false);
  expect(hasOptions(optionList(cards, criteria))).toBe(true);
  const apps = all.filter(({ payment_method }) => payment_method === 'UPI_INTENT');
  expect(hasOptions(optionList(apps, criteria), false)).toBe(false);
  expect(withoutGateway(optionList([...cards, stripe], criteria))).toEqual(optionList([stripe], criteria));
});
