import { useState } from 'react';
import type { PaymentOptionEntry } from '@/constants/records/payment';
import { useBriefLoading } from '@/shell/waitAtMost';
import { useAppSelector } from '@/store/hooks';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';

const selectIsLoadingMore = ({ paymentState: payment }: RootState) =>
  payment.isFetchingPaymentConfiguration ||
  payment.isPaymentOptionsLoading ||
  payment.isSavedPaymentCardsLoading ||
  payment.isLoadingSavedUPIIds ||
  payment.isFetchingUpiApps;

/**
 * The payment methods to show. `isLoading` ends after two seconds at the latest. Then placeholders stand in for what is
 * still missing. While the gateway is asked again which of its methods are available, its previous response counts.
 */
export const usePaymentMethods = (isOpening: boolean) => {
  const { renderingFormate: entries } = useAppSelector(selectPaymentOptions);
  const isGatewayAsked = useAppSelector((state) => state.paymentState.isPaymentOptionsLoading);
  const isLoadingMore = useAppSelector(selectIsLoadingMore);
  const isLoading = useBriefLoading(isOpening || isLoadingMore);
  const [confirmed, setConfirmed] = useState<PaymentOptionEntry[]>();
  // While the screen is opening, the gateway hasn't been asked yet.
  if (!isOpening && !isGatewayAsked && confirmed !== entries) setConfirmed(entries);
  return {
    isLoading,
    entries: (isGatewayAsked && confirmed) || entries || [],
    isGatewayAwaited: isGatewayAsked && !confirmed,
  };
};
