import { StyleSheet, View } from 'react-native';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { clearCheckOrderStatusState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { leavePayment } from '../actions/leavePayment';
import { LatePayment } from '../components/LatePayment';
import { NoPaymentOptionsView } from '../components/NoPaymentOptionsView';
import { OptionRows } from '../components/OptionRows';
import { PaymentOptionsHeader } from '../components/PaymentOptionsHeader';
import { PaymentOptionsOverlay } from '../components/PaymentOverlays';
import { useBackBlocking } from '../components/useBackBlocking';
import { ChosenPartContext, useChosenInSight } from '../components/useChosenInSight';
import { useOptionLoad } from '../components/useOptionLoad';
import { usePaymentEvents } from '../components/usePaymentEvents';
import { useIsPaymentLate } from '../components/usePaymentWait';
import { selectIsPaying } from '../rules/paymentInProgress';
import { hasOptions } from '../rules/optionList';

const selectIsBusy = (state: RootState) => {
  const { paymentState: payment, uiModalsState: modals } = state;
  return (
    selectIsPaying(state) ||
    payment.isInitiatingTransaction ||
    payment.isPaymentOptionsLoading ||
    payment.isSavedPaymentCardsLoading ||
    payment.isFetchingPaymentConfiguration ||
    modals.isShowPaymentWebViewModal ||
    (payment.isWebviewPaymentFailed && modals.isShowTransactionFailedModal)
  );
};

/** How a guest can pay for what they are about to buy. */
export const PaymentOptions = () => {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const isLoadingConfig = useOptionLoad();
  const isLate = useIsPaymentLate();
  const isBusy = useAppSelector(selectIsBusy) || isLoadingConfig;
  const options = useAppSelector(selectPaymentOptions);
  const isFilled = hasOptions(options);
  const { onChosenPart, scrollProps } = useChosenInSight();
  usePaymentEvents();

  const leaveLate = () => {
    if (isLate) dispatch(leavePayment());
    return isLate;
  };
  useBackBlocking({ isBlocked: isBusy && !isLate, onBack: leaveLate });
  const onBack = () => {
    if (leaveLate()) return;
    dispatch(clearPaymentState());
    dispatch(clearCheckOrderStatusState());
    goBack();
  };

  const list = isFilled ? (
    <ChosenPartContext value={onChosenPart}>
      <SectionSeparator />
      {options.renderingFormate?.map((entry) => (
        <OptionRows key={`${entry.option_name} ${entry.payment_method}`} entry={entry} />
      ))}
    </ChosenPartContext>
  ) : (
    <NoPaymentOptionsView />
  );
  return (
    <View style={styles.screen}>
      <ScreenFrame
        header={<PaymentOptionsHeader onBack={onBack} />}
        contentStyle={isFilled && !isLate && styles.list}
        scrollProps={scrollProps}
      >
        {isLate ? <LatePayment /> : list}
      </ScreenFrame>
      {!isLate && <PaymentOptionsOverlay isLoadingConfig={isFilled && isLoadingConfig} />}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { paddingBottom: 60 },
});
