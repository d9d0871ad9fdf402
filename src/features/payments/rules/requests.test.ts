import type { Payment } from '@/store/slices/ledgerState';
import type { PaymentState } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import { store } from '@/store/store';
import { amountToPay } from '../selectors/amountToPay';
import { purchaseOf } from '../selectors/purchaseOf';
import { getApiUrl, type PaymentOperation } from './getApiUrl';
import { getPaymentAPIRequestData } from './getPaymentAPIRequestData';
import { methodFields } from './methods';

const placed = { placed_at: 'then' };
const orders = [
  { order_id: 1, status: placed, paid_at: 'then' },
  { order_id: 2, status: placed },
  { order_id: 3, status: { ...placed, restaurant_cancelled_at: 'then' } },
  { order_id: 4, status: placed },
];

const stateWith = (payment: Partial<PaymentState>): RootState => {
  const state = store.getState();
  return {
    ...state,
    applicationState: {
      ...state.applicationState,
      currencySymbol: '₹',
      selectedOutLet: { outlet_id: 5 } as never,
      // This offer appeared after the guest had seen the total, so the payment must not use it.
      activeBillPaymentOffer: { id: 8 },
    },
    cartState: { ...state.cartState, cartId: 17, chargesAndAmount: { netTotal: 99.5 } },
    orderState: { ...state.orderState, dineInOrders: orders, dineInToPayAmount: 250 },
    paymentState: { ...state.paymentState, transactionId: 'T1', ...payment },
  };
};

const table = { isDineInTablePayment: true };
const bill = { isDineInBillPaymentFlow: true, billAmount: '120', billPaymentAmount: '100.00', billPaymentOfferId: 9 };
const club = { isClubMemberShipFlow: true, clubMembershipIdTierIdAndPrice: { club_membership_price: 149 } };
const voucher = { isVoucherFlow: true, voucherTotal: '499.00' };

test.each<[Partial<PaymentState>, PaymentOperation, string]>([
  [{}, 'process_paytm_transaction', 'outlets/5/carts/17/paytm/process-transaction'],
  [table, 'process_paytm_transaction', 'outlets/5/paytm/process-transaction'],
  [bill, 'fetch_paytm_bank_list', 'outlets/5/paytm/bill-payment/fetch-banks'],
  [club, 'fetch_paytm_payment_options', 'membership/payment/fetch-payment-options'],
  [voucher, 'init_paytm_transaction', 'outlets/5/initiate-transaction'],
  [voucher, 'fetch_paytm_bank_list', 'membership/payment/fetch-banks'],
  [voucher, 'stripe_fresh_payment', 'outlets/5/carts/17/stripe/create-payment'],
  [{ ...table, ...voucher }, 'process_paytm_transaction', 'outlets/5/paytm/process-transaction'],
])('with the payment state %j, the %s request goes to %s', (payment, operation, end) => {
  expect(getApiUrl(operation, purchaseOf(stateWith(payment)))).toMatch(new RegExp(`${end}$`));
});

test.each<[Partial<PaymentState>, PaymentOperation, object]>([
  [{}, 'init_paytm_transaction', {}],
  [{}, 'process_paytm_transaction', { payment_transaction_id: 'T1' }],
  [{}, 'fetch_paytm_bank_list', { token_type: 'ACCESS' }],
  [table, 'process_paytm_transaction', { payment_transaction_id: 'T1', order_ids: [2, 4] }],
  [table, 'stripe_fresh_payment', { order_ids: [2, 4] }],
  [bill, 'stripe_fresh_payment', { amount: '120', bill_payment_offer_id: null }],
  [{ ...bill, isBillPaymentOfferApplied: true }, 'init_paytm_transaction', { amount: '120', bill_payment_offer_id: 9 }],
  [bill, 'process_paytm_transaction', { payment_transaction_id: 'T1' }],
  [club, 'process_paytm_transaction', { paytm_transaction_id: 'T1' }],
  [{ ...table, ...voucher }, 'process_paytm_transaction', { paytm_transaction_id: 'T1', order_ids: [2, 4] }],
])('with the payment state %j, the %s request also contains %j', (payment, operation, added) => {
  const own = { own: 1 };
  expect(getPaymentAPIRequestData(operation, purchaseOf(stateWith(payment)), own)).toEqual({ ...own, ...added });
  expect(own).toEqual({ own: 1 });
});

test.each<[Partial<PaymentState>, string]>([
  [{}, '₹99.50'],
  [table, '₹250'],
  [bill, '₹100.00'],
  [club, '₹149'],
  [{ isClubMemberShipFlow: true }, '₹0'],
  [{ ...table, ...voucher }, '₹499'],
])('with the payment state %j, the amount to pay is %s', (payment, amount) =>
  expect(amountToPay(stateWith(payment))).toBe(amount),
);

test('an empty cart shows no amount', () => {
  const state = stateWith({});
  expect(amountToPay({ ...state, cartState: { ...state.cartState, chargesAndAmount: { netTotal: 0 } } })).toBe('');
});

test.each<[string, Payment['money'], number, string]>([
  ['whose payment may have gone through still shows the amount of that payment', 'asked for', 99.5, '₹80'],
  ['whose payment was refused shows its current amount', 'settled', 99.5, '₹99.50'],
  ['that has become an order still shows its amount', 'settled', 0, '₹80'],
])('a cart %s', (_, money, netTotal, shown) => {
  const payment = { id: 'P1', flow: 'cart', amount: '80', money } as Payment;
  const state = stateWith({ paymentMethodData: { paymentId: 'P1' } });
  const cartState = { ...state.cartState, chargesAndAmount: { netTotal } };
  expect(amountToPay({ ...state, cartState, ledgerState: { payments: [payment] } })).toBe(shown);
});

test.each([
  [2027, '092030'],
  [2100, '092130'],
])('in %i, the expiry date 09/30 is sent as %s', (year, expiry_date) => {
  const card = { cardNo: '42', expMonth: '09', expYear: '30', cvc: '123', paymentMethodId: 1 };
  expect(methodFields.card(card, new Date(year, 5))).toMatchObject({ expiry_date, payment_method: 'card' });
});
