import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import type { RootState } from '@/store/state';
import { appColors } from '@/ui/tokens/colors';
import { LoaderWithTitle } from './LoaderWithTitle';
import { useIsLoadingMeans } from './useIsLoadingMeans';

const selectIsCheckingStatus = (state: RootState) => state.paymentState.isCheckingPaymentStatus;
const selectIsCheckingOrder = (state: RootState) => state.orderState.isCheckingOrderCreated;
const selectIsAtGateway = (state: RootState) =>
  selectIsOrderDetailLoading(state) ||
  state.paymentState.isWebviewPaymentProcess ||
  state.paymentState.isUpiAppIntentPaymentProcess;
const selectIsInitiating = (state: RootState) => state.paymentState.isInitiatingTransaction;
const selectIsProcessing = (state: RootState) => state.paymentState.isProcessingTransaction;

/** Says on the payment options what is going on. While it waits for the methods, it hides them altogether. */
export const PaymentOptionsOverlay = ({ isLoading }: { isLoading: boolean }) => {
  const label = useLabel();
  const isCheckingStatus = useAppSelector(selectIsCheckingStatus);
  const isCheckingOrder = useAppSelector(selectIsCheckingOrder);
  const isAtGateway = useAppSelector(selectIsAtGateway);
  const isProcessing = useAppSelector(selectIsProcessing);
  const isInitiating = useAppSelector(selectIsInitiating);

  if (isCheckingStatus)
    return (
      <LoaderWithTitle
        indicatorAvailable
        loadingTitle={label('checking_payment_status', 'checking your payment status....')}
      />
    );
  if (isCheckingOrder) return <LoaderWithTitle loadingTitle={label('creating_order')} />;
  if (isAtGateway || isProcessing || isInitiating) return <LoaderWithTitle loadingTitle={label('pleasewait')} />;
  if (!isLoading) return null;
  return (
    <View style={styles.cover}>
      <LoaderWithTitle
        indicatorAvailable
        loadingTitle={label('transactionInitiated')}
        loadingSubTitle={label('loadingpaymentoption')}
      />
    </View>
  );
};

/** The same for the screens of new cards and UPI ids, whose buttons show by themselves that they are at work. */
export const PaymentProgressOverlay = () => {
  const label = useLabel();
  const isCheckingStatus = useAppSelector(selectIsCheckingStatus);
  const isCheckingOrder = useAppSelector(selectIsCheckingOrder);
  const isAtGateway = useAppSelector(selectIsAtGateway);
  const isInitiating = useAppSelector(selectIsInitiating);
  const isLoading = useIsLoadingMeans();

  if (isCheckingStatus || isCheckingOrder || isAtGateway) {
    const waiting = isCheckingOrder ? label('creating_order') : label('pleasewait');
    const title = isCheckingStatus ? label('checking_payment_status', 'checking your payment status....') : waiting;
    return <LoaderWithTitle indicatorAvailable loadingTitle={title} />;
  }
  if (!isInitiating && !isLoading) return null;
  return (
    <LoaderWithTitle
      indicatorAvailable
      loadingTitle={label('transactionInitiated')}
      loadingSubTitle={label('loadingpaymentoption')}
    />
  );
};

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 10, backgroundColor: appColors.cfff },
});
