import { useBriefLoading } from '@/shell/waitAtMost';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { selectMustSyncBeforePaying } from '../selectors/selectMustSyncBeforePaying';

const selectIsLoading = ({ paymentState: payment }: RootState) =>
  payment.isFetchingPaymentConfiguration || payment.isPaymentOptionsLoading || payment.isSavedPaymentCardsLoading;

/** Whether the forms of new cards and UPI ids wait for the ways to pay, or for the sum. */
export const useIsLoadingMethods = () => {
  const isCartBehind = useAppSelector(selectMustSyncBeforePaying);
  return useBriefLoading(useAppSelector(selectIsLoading)) || isCartBehind;
};
