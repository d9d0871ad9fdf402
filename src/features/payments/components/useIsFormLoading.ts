import { useBriefLoading } from '@/shell/useBriefLoading';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';

const selectIsLoading = ({ paymentState }: RootState) =>
  paymentState.isFetchingPaymentConfiguration ||
  paymentState.isPaymentOptionsLoading ||
  paymentState.isSavedPaymentCardsLoading;

/** True while the forms for new cards and UPI ids wait for the payment methods or for the new amount of the cart. */
export const useIsFormLoading = () => {
  const isCartOutOfSync = useAppSelector(selectMustSyncBeforePaying);
  return useBriefLoading(useAppSelector(selectIsLoading)) || isCartOutOfSync;
};
