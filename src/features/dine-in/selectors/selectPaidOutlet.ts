import { postalLine } from '@/features/outlets/rules/outletTexts';
import { selectPaymentDetail } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';

/** For past payments, only the address contains the outlet's name. */
export const selectPaidOutletName = (state: RootState) => {
  const outlet = selectPaymentDetail(state)?.outlet;
  return (outlet && 'name' in outlet && outlet.name) || outlet?.outlet_address?.name || '';
};

export const selectPaidOutletAddress = (state: RootState) =>
  postalLine(selectPaymentDetail(state)?.outlet?.outlet_address ?? {});
