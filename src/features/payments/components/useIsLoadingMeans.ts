import { useSoon } from '@/shell/soon';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';

const selectIsLoading = ({ paymentState: payment }: RootState) =>
  payment.isFetchingPaymentConfiguration || payment.isPaymentOptionsLoading || payment.isSavedPaymentCardsLoading;

/**
 * Whether the payment screens wait for the ways to pay. Nobody needs all of them: whoever pays in cash, say, need not know
 * their saved cards.
 */
export const useIsLoadingMeans = (isOpening = false) => useSoon(useAppSelector(selectIsLoading) || isOpening);
