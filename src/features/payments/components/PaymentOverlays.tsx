import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import type { RootState } from '@/store/state';
import { appColors } from '@/ui/tokens/colors';
import { LoaderWithTitle } from './LoaderWithTitle';
import { useIsLoadingMethods } from './useIsLoadingMethods';

const selectIsCheckingStatus = (state: RootState) => state.paymentState.isCheckingPaymentStatus;
const selectMustWait = (state: RootState) =>
  selectIsOrderDetailLoading(state) ||
  state.paymentState.isWebviewPaymentProcess ||
  state.paymentState.isUpiAppIntentPaymentProcess;

/** Returns a message that says what the payment is waiting for, or `undefined` if it isn't waiting. */
const useProgressTitle = () => {
  const label = useLabel();
  const isCheckingStatus = useAppSelector(selectIsCheckingStatus);
  const isCheckingOrder = useAppSelector((state) => state.orderState.isCheckingOrderCreated);
  const mustWait = useAppSelector(selectMustWait);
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

/** Shows what a payment is doing. Hides the payment options completely while they load. */
export const PaymentOptionsOverlay = ({ isLoading }: { isLoading: boolean }) => {
  const label = useLabel();
  const isCheckingStatus = useAppSelector(selectIsCheckingStatus);
  const isStarting = useAppSelector(
    ({ paymentState }) => paymentState.isProcessingTransaction || paymentState.isInitiatingTransaction,
  );
  const title = useProgressTitle() ?? (isStarting ? label('pleasewait') : undefined);
  if (title !== undefined) return <LoaderWithTitle indicatorAvailable={isCheckingStatus} loadingTitle={title} />;
  if (!isLoading) return null;
  return (
    <View style={styles.cover}>
      <LoadingMethods />
    </View>
  );
};

/** For the forms for new cards and UPI ids, where the button itself shows that a payment is being processed. */
export const PaymentProgressOverlay = () => {
  const isInitiating = useAppSelector((state) => state.paymentState.isInitiatingTransaction);
  const isLoading = useIsLoadingMethods();
  const title = useProgressTitle();
  if (title !== undefined) return <LoaderWithTitle indicatorAvailable loadingTitle={title} />;
  return isInitiating || isLoading ? <LoadingMethods /> : null;
};

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 10, backgroundColor: appColors.cfff },
});
