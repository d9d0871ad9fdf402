import { selectCurrencySymbol } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { flows, shownFlowOf } from './flows';

/** What the guest is asked to pay, with its currency; of a payment that has started, what it was at the press. */
export const amountToPay = (state: RootState) => {
  const paid = state.paymentState.paymentMethodData.payment?.state ?? state;
  const amount = flows[shownFlowOf(paid.paymentState)].amountOf(paid);
  return amount === undefined ? '' : `${selectCurrencySymbol(state)}${amount}`;
};
