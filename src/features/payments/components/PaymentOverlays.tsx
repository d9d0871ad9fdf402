import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import type { RootState } from '@/store/state';
import { appColors } from '@/ui/tokens/colors';
import { LoaderWithTitle } from './LoaderWithTitle';
import { useIsLoadingMethods } from './useIsLoadingMethods';

const selectIsCheckingStatus = (state: RootState) => state.paymentState.isCheckingPaymentStatus;
const selectIsAtGateway = (state: RootState) =>
  selectIsOrderDetailLoading(state) ||
  state.paymentState.isWebviewPaymentProcess ||
  state.paymentState.isUpiAppIntentPaymentProcess;

/** What the running payment waits for; `undefined` if for nothing. */
const useProgress = () => {
  const label = useLabel();
  const isCheckingStatus = useAppSelector(selectIsCheckingStatus);
  const isCheckingOrder = useAppSelector((state) => state.orderState.isCheckingOrderCreated);
  const isAtGateway = useAppSelector(selectIsAtGateway);
  if (isCheckingStatus) return label('checking_payment_status', 'checking your payment status....');
  if (isCheckingOrder) return label('creating_order');
  return isAtGateway ? label('pleasewait') : undefined;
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

/** Says on the payment options what is going on. While it waits for the methods, it hides them altogether. */
export const PaymentOptionsOverlay = ({ isLoading }: { isLoading: boolean }) => {
  const label = useLabel();
  const isCheckingStatus = useAppSelector(selectIsCheckingStatus);
  const isStarting = useAppSelector(
    ({ paymentState: payment }) => payment.isProcessingTransaction || payment.isInitiatingTransaction,
  );
  const title = useProgress() ?? (isStarting ? label('pleasewait') : undefined);
  if (title !== undefined) return <LoaderWithTitle indicatorAvailable={isCheckingStatus} loadingTitle={title} />;
  if (!isLoading) return null;
  return (
    <View style={styles.cover}>
      <LoadingMethods />
    </View>
  );
};

/** For the forms of new cards and UPI ids. Their buttons show by themselves that they are at work. */
export const PaymentProgressOverlay = () => {
  const isInitiating = useAppSelector((state) => state.paymentState.isInitiatingTransaction);
  const isLoading = useIsLoadingMethods();
  const title = useProgress();
  if (title !== undefined) return <LoaderWithTitle indicatorAvailable loadingTitle={title} />;
  return isInitiating || isLoading ? <LoadingMethods /> : null;
};

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 10, backgroundColor: appColors.cfff },
});
