import type { Outlet } from '@/constants/records/outlet';
import { outletAddressLine } from '@/features/outlets/rules/outletTexts';
import { selectPaymentDetail } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';

/** Past payments know their outlet by its address alone. */
export const selectPaidOutletName = (state: RootState) => {
  const outlet = selectPaymentDetail(state)?.outlet as Partial<Outlet> | undefined;
  return outlet?.name || outlet?.outlet_address?.name || '';
};

export const selectPaidOutletAddress = (state: RootState) => {
  const outlet = selectPaymentDetail(state)?.outlet;
  return (outlet && outletAddressLine(outlet as Outlet)) ?? '';
};
