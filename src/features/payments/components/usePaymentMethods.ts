import { useState } from 'react';
import type { PaymentOptionEntry } from '@/constants/records/payment';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useAppSelector } from '@/store/hooks';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';

const selectIsLoadingMore = ({ paymentState }: RootState) =>
  paymentState.isFetchingPaymentConfiguration ||
  paymentState.isPaymentOptionsLoading ||
  paymentState.isSavedPaymentCardsLoading ||
  paymentState.isLoadingSavedUPIIds ||
  paymentState.isFetchingUpiApps;

/** True while payment methods load, but for two seconds at most. Then placeholders replace what is still missing. */
export const useIsListLoading = (isOpening: boolean) => {
  const isLoadingMore = useAppSelector(selectIsLoadingMore);
  return useBriefLoading(isOpening || isLoadingMore);
};

/**
 * The payment methods to show. `isGatewayAwaited` is true until the gateway has said which of its own methods are
 * available. While it is asked again, its previous response applies.
 */
export const usePaymentMethods = (isOpening: boolean) => {
  const { renderingFormate: entries } = useAppSelector(selectPaymentOptions);
  const isGatewayAsked = useAppSelector((state) => state.paymentState.isPaymentOptionsLoading);
  /** The payment methods after the gateway's last response. */
  const [confirmedEntries, setConfirmedEntries] = useState<PaymentOptionEntry[]>();
  if (isGatewayAsked) return { entries: confirmedEntries ?? entries ?? [], isGatewayAwaited: !confirmedEntries };
  // While the screen is opening, the gateway hasn't been asked yet.
  if (!isOpening && confirmedEntries !== entries) setConfirmedEntries(entries);
  return { entries: entries ?? [], isGatewayAwaited: false };
};
