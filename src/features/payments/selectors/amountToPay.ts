import { numberFixed } from '@/constants/formats';
import type { FlowName } from '@/constants/records/purchase';
import type { Amount } from '@/constants/records/values';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectPayment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import { shownFlowOf } from '../rules/flows';
import { selectIsOutcomeUnknown } from './paymentInProgress';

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

/**
 * What the guest is asked to pay, with its currency. From the press until the outcome is known, that is what it was at the
 * press; after a refusal the next one is for what is held now. A paid cart has left the phone.
 */
export const amountToPay = (state: RootState) => {
  const pressed = selectPayment(state)?.amount;
  const held = selectAmount(state);
  const amount = selectIsOutcomeUnknown(state) ? pressed : (held ?? pressed);
  return amount === undefined ? '' : `${selectCurrencySymbol(state)}${amount}`;
};
