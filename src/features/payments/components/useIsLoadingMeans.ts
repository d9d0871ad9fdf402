import { useSoon } from '@/shell/soon';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { selectIsCartBehind } from '../selectors/isCartBehind';

const selectIsLoading = ({ paymentState: payment }: RootState) =>
  payment.isFetchingPaymentConfiguration || payment.isPaymentOptionsLoading || payment.isSavedPaymentCardsLoading;

/** Whether the forms of new cards and UPI ids wait for the ways to pay, or for the sum. */
export const useIsLoadingMeans = () => {
  const isCartBehind = useAppSelector(selectIsCartBehind);
  return useSoon(useAppSelector(selectIsLoading)) || isCartBehind;
};
