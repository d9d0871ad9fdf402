import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import type { RootState } from '@/store/state';
import { appColors } from '@/ui/tokens/colors';
import { LoaderWithTitle } from './LoaderWithTitle';
import { useIsFormLoading } from './useIsFormLoading';

const selectIsCheckingStatus = (state: RootState) => state.paymentState.isCheckingPaymentStatus;

/** True while the server opens a transaction or charges the payment method. */
const selectIsStarting = ({ paymentState }: RootState) =>
  paymentState.isInitiatingTransaction || paymentState.isProcessingTransaction;

/** True while the guest pays on the gateway's page or in a UPI app, and while the order is being placed or loaded. */
const selectIsContinuing = (state: RootState) =>
  state.paymentState.isWebviewPaymentProcess ||
  state.paymentState.isUpiAppIntentPaymentProcess ||
  selectIsOrderDetailLoading(state);

/** Returns what the guest is waiting for. `undefined` if nothing is being checked and `mustWait` is false. */
const useProgressTitle = (mustWait: boolean) => {
  const label = useLabel();
  const isCheckingStatus = useAppSelector(selectIsCheckingStatus);
  const isCheckingOrder = useAppSelector((state) => state.orderState.isCheckingOrderCreated);
  if (isCheckingStatus) return label('checking_payment_status', 'checking your payment status....');
  if (isCheckingOrder) return label('creating_order');
  return mustWait ? label('pleasewait') : undefined;
};

const LoadingMethods = () => {
  const label = useLabel();
  return (
    <LoaderWithTitle
      indicatorAvailable
      loadingTitle={label('transactionInitiated')}
      loadingSubTitle={label('loadingpaymentoption')}
    />
  );
};

/**
 * Covers the list of payment options. During a payment, the list stays visible behind the message. While the options
 * are loading, the list is completely hidden.
 */
export const PaymentOptionsOverlay = ({ isLoading }: { isLoading: boolean }) => {
  const isCheckingStatus = useAppSelector(selectIsCheckingStatus);
  const isStarting = useAppSelector(selectIsStarting);
  const isContinuing = useAppSelector(selectIsContinuing);
  const title = useProgressTitle(isStarting || isContinuing);
  if (title !== undefined) return <LoaderWithTitle indicatorAvailable={isCheckingStatus} loadingTitle={title} />;
  if (!isLoading) return null;
  return (
    <View style={styles.cover}>
      <LoadingMethods />
    </View>
  );
};

/**
 * Covers the forms for new cards and UPI ids. Stays hidden while the payment method is being charged, because the
 * form's button shows that itself.
 */
export const PaymentProgressOverlay = () => {
  const isOpeningTransaction = useAppSelector((state) => state.paymentState.isInitiatingTransaction);
  const isLoading = useIsFormLoading();
  const isContinuing = useAppSelector(selectIsContinuing);
  const title = useProgressTitle(isContinuing);
  if (title !== undefined) return <LoaderWithTitle indicatorAvailable loadingTitle={title} />;
  return isOpeningTransaction || isLoading ? <LoadingMethods /> : null;
};

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 10, backgroundColor: appColors.cfff },
});
