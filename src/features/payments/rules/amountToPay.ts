import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectPayment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import { flows, shownFlowOf } from './flows';

/** What the guest is asked to pay, with its currency; of a payment that has started, what it was at the press. */
export const amountToPay = (state: RootState) => {
  const { amount } = selectPayment(state) ?? { amount: flows[shownFlowOf(state.paymentState)].amountOf(state) };
  return amount === undefined ? '' : `${selectCurrencySymbol(state)}${amount}`;
};
