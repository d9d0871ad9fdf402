import { actionDispatcher } from '../actionDispatcher';
import {
  setIsClubMembershipFlow,
  setIsDineInBillPaymentFlow,
  setIsDineInTablePayment,
  setIsVoucherPaymentAmount,
  setIsVoucherPaymentFlow,
} from '../setters/payments';
import { initialState, type PaymentState, paymentState as reduce } from './paymentState';

test('only a retry keeps the transaction of a failed payment', () => {
  const bill: Partial<PaymentState> = {
    isDineInBillPaymentFlow: true,
    isBillPaymentOfferApplied: true,
    billAmount: '100',
    billPaymentAmount: '95.00',
    netBillAmount: '90.00',
    paymentOptions: { stripe: { 'CREDIT_CARD/DEBIT_CARD': 3 } },
    selectedPaymentOption: 3,
    savedPaymentCards: [{ id: 8 }],
  };
  const transaction: Partial<PaymentState> = { transactionId: 'T1', paytmBalance: { value: 40 } };
  const failed: PaymentState = {
    ...initialState,
    ...bill,
    ...transaction,
    cart_token: 'C1',
    isWebviewPaymentFailed: true,
    isCheckingPaymentStatus: true,
    processTransactionSuccessData: { webUrl: 'https://bank.example' },
    customerBillPaymentDetail: { id: 5 },
    paymentMethodData: { data: { cvc: '123' } },
    paymentDetail: { id: 5 },
  };
  const after = (type: 'RETRY_CLEAR_PAYMENT_STATE' | 'TRY_OTHER_OPTION_CLEAR_PAYMENT_STATE' | 'CLEAR_PAYMENT_STATE') =>
    reduce(failed, actionDispatcher(type));

  expect(after('RETRY_CLEAR_PAYMENT_STATE')).toEqual({ ...initialState, ...bill, ...transaction });
  expect(after('TRY_OTHER_OPTION_CLEAR_PAYMENT_STATE')).toEqual({ ...initialState, ...bill });
  expect(after('CLEAR_PAYMENT_STATE')).toEqual(initialState);
});

describe('what the guest is paying for', () => {
  /** For each flag, the actions that start its purchase. That flag must then be the first one that is set. */
  const purchases = {
    isDineInTablePayment: [setIsDineInTablePayment(true)],
    isDineInBillPaymentFlow: [setIsDineInBillPaymentFlow(true)],
    isClubMemberShipFlow: [setIsDineInBillPaymentFlow(false), setIsClubMembershipFlow(true)],
    isVoucherFlow: [setIsVoucherPaymentFlow(true), setIsVoucherPaymentAmount('499')],
  };
  const flags = Object.keys(purchases) as (keyof typeof purchases)[];

  test.each(flags.flatMap((earlier) => flags.map((flag) => [flag, earlier] as const)))(
    'is decided by %s, even after an earlier purchase with %s',
    (flag, earlier) => {
      const state = [...purchases[earlier], ...purchases[flag]].reduce(reduce, initialState);
      expect(flags.find((name) => state[name])).toBe(flag);
    },
  );
});

test('a saved card stays in the list if the server fails to delete it', () => {
  const state: PaymentState = { ...initialState, savedPaymentCards: [{ id: 8 }, { id: 9 }] };
  expect(reduce(state, actionDispatcher('DELETE_PAYMENT_CARD_FAILURE'))).toEqual(state);
});

test('a logout removes the saved payment methods', () => {
  const saved = {
    savedPaymentCards: [{ id: 8 }],
    savedUPIIds: [{ id: 9, payer_account: 'a@b' }],
    paytmBalance: { value: '5' },
    paymentDetail: { amount: 350 },
  };
  expect(reduce({ ...initialState, ...saved }, actionDispatcher('LOGOUT_COMPLETE'))).toEqual(initialState);
});
