import { useState } from 'react';
import type { PaymentOptionEntry } from '@/constants/records/payment';
import { useBriefLoading } from '@/shell/waitAtMost';
import { useAppSelector } from '@/store/hooks';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';

const selectIsMoreComing = ({ paymentState: payment }: RootState) =>
  payment.isFetchingPaymentConfiguration ||
  payment.isPaymentOptionsLoading ||
  payment.isSavedPaymentCardsLoading ||
  payment.isLoadingSavedUPIIds ||
  payment.isFetchingUpiApps;

/**
 * The outlet's methods, in its order. The list comes whole or, on a slow line, with what is known by then: what is missing
 * keeps its place. While the gateway is asked anew which of its methods are on offer, its last word counts.
 */
export const usePaymentMethods = (isOpening: boolean) => {
  const { renderingFormate: entries } = useAppSelector(selectPaymentOptions);
  const isGatewayAsked = useAppSelector((state) => state.paymentState.isPaymentOptionsLoading);
  const isMoreComing = useAppSelector(selectIsMoreComing);
  const isLoading = useBriefLoading(isOpening || isMoreComing);
  const [settled, setSettled] = useState<PaymentOptionEntry[]>();
  // Until the list has opened, the gateway has not been asked yet.
  if (!isOpening && !isGatewayAsked && settled !== entries) setSettled(entries);
  return {
    isLoading,
    entries: (isGatewayAsked && settled) || entries || [],
    isGatewayAwaited: isGatewayAsked && !settled,
  };
};
