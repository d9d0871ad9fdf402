import { numberFixed } from '@/constants/formats';
import type { FlowName } from '@/constants/records/purchase';
import type { Amount } from '@/constants/records/values';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectCurrentPayment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import { shownFlowOf } from '../rules/flows';
import { selectIsOutcomeUnknown } from './paymentInProgress';

const amounts: Record<FlowName, (state: RootState) => Amount | undefined> = {
  table: ({ orderState }) => numberFixed(orderState.dineInToPayAmount),
  // Already formatted by the bill form.
  bill: ({ paymentState }) => paymentState.billPaymentAmount,
  club: ({ paymentState }) => numberFixed(paymentState.clubMembershipIdTierIdAndPrice.club_membership_price ?? 0),
  voucher: ({ paymentState }) => numberFixed(paymentState.voucherTotal),
  cart: ({ cartState }) =>
    cartState.chargesAndAmount.netTotal ? numberFixed(cartState.chargesAndAmount.netTotal) : undefined,
};

/** The amount that a payment would charge if it started now. `undefined` until it is known. */
export const selectAmountToCharge = (state: RootState) => amounts[shownFlowOf(state.paymentState)](state);

/**
 * The amount with its currency, as guests see it. While the outcome of a payment is unknown, this is the amount that
 * was due when the guest pressed the button. Otherwise it is the current amount or, once a paid cart has left the
 * phone, the amount of that payment.
 */
export const amountToPay = (state: RootState) => {
  const amountAtPress = selectCurrentPayment(state)?.amount;
  const currentAmount = selectAmountToCharge(state);
  const amount = selectIsOutcomeUnknown(state) ? amountAtPress : (currentAmount ?? amountAtPress);
  return amount === undefined ? '' : `${selectCurrencySymbol(state)}${amount}`;
};
