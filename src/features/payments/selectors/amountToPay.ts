import { numberFixed } from '@/constants/formats';
import type { FlowName } from '@/constants/records/purchase';
import type { Amount } from '@/constants/records/values';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectPayment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import { shownFlowOf } from '../rules/flows';

const amounts: Record<FlowName, (state: RootState) => Amount | undefined> = {
  table: ({ orderState }) => numberFixed(orderState.dineInToPayAmount),
  // Exactly as the bill form has written it.
  bill: ({ paymentState }) => paymentState.billPaymentAmount,
  club: ({ paymentState }) => numberFixed(paymentState.clubMembershipIdTierIdAndPrice.club_membership_price ?? 0),
  voucher: ({ paymentState }) => numberFixed(paymentState.voucherTotal),
  cart: ({ cartState }) =>
    cartState.chargesAndAmount.netTotal ? numberFixed(cartState.chargesAndAmount.netTotal) : undefined,
};

/** What a payment that starts now would be for; nothing while that is not known. */
export const selectAmount = (state: RootState) => amounts[shownFlowOf(state.paymentState)](state);

/** What the guest is asked to pay, with its currency; of a payment that has started, what it was at the press. */
export const amountToPay = (state: RootState) => {
  const { amount } = selectPayment(state) ?? { amount: selectAmount(state) };
  return amount === undefined ? '' : `${selectCurrencySymbol(state)}${amount}`;
};
