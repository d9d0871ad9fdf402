import { useSoon } from '@/shell/soon';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';

const selectIsLoading = ({ paymentState: payment }: RootState) =>
  payment.isFetchingPaymentConfiguration || payment.isPaymentOptionsLoading || payment.isSavedPaymentCardsLoading;

/** Whether the forms of new cards and UPI ids wait for the ways to pay. */
export const useIsLoadingMeans = () => useSoon(useAppSelector(selectIsLoading));
