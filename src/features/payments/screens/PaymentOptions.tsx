import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectHasUPIApps, selectPaymentOptions } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { clearCurrentPayment, leavePayment } from '../actions/leavePayment';
import { LatePayment } from '../components/LatePayment';
import { NoPaymentOptionsView } from '../components/NoPaymentOptionsView';
import { OptionRows } from '../components/OptionRows';
import { PaymentOptionsHeader } from '../components/PaymentOptionsHeader';
import { PaymentOptionsOverlay } from '../components/PaymentOverlays';
import { useBackBlocking } from '../components/useBackBlocking';
import { SelectedButtonContext, useScrollToSelectedButton } from '../components/useScrollToSelectedButton';
import { usePaymentCartSync } from '../components/usePaymentCartSync';
import { useOptionLoad } from '../components/useOptionLoad';
import { usePaymentEvents } from '../components/usePaymentEvents';
import { useIsPaymentLate } from '../components/useIsPaymentLate';
import { useIsListLoading, usePaymentMethods } from '../components/usePaymentMethods';
import { selectIsPaymentBusy } from '../selectors/paymentInProgress';
import { hasOptions } from '../rules/optionList';

/** True while the phone's Back button must do nothing, for example because a payment is running. */
const selectMustStay = (state: RootState) => {
  const { paymentState, uiModalsState } = state;
  return (
    selectIsPaymentBusy(state) ||
    paymentState.isInitiatingTransaction ||
    uiModalsState.isShowPaymentWebViewModal ||
    (paymentState.isWebviewPaymentFailed && uiModalsState.isShowTransactionFailedModal)
  );
};

/** Lists the payment methods. Stays open during the payment, and follows it until the outcome is known. */
export const PaymentOptions = () => {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const { isLoading: isOpening, isLost, isGatewaySilent, tryAgain } = useOptionLoad();
  const isCartOutOfSync = usePaymentCartSync();
  const isListLoading = useIsListLoading(isOpening);
  const { entries, isGatewayAwaited } = usePaymentMethods(isOpening);
  const isLate = useIsPaymentLate();
  const mustStay = useAppSelector(selectMustStay);
  const hasMethods = hasOptions(useAppSelector(selectPaymentOptions), useAppSelector(selectHasUPIApps));
  const { onSelectedButtonLayout, scrollProps } = useScrollToSelectedButton();
  usePaymentEvents();

  const goHomeIfLate = () => {
    if (isLate) dispatch(leavePayment());
    return isLate;
  };
  // The arrow in the header always clears the current payment. The phone's Back button only does so if the payment's
  // outcome is unknown (see `usePaymentEvents`).
  useBackBlocking({ isBlocked: mustStay && !isLate, onBack: goHomeIfLate });
  const onBack = () => {
    if (goHomeIfLate()) return;
    dispatch(clearCurrentPayment());
    goBack();
  };

  const renderContent = () => {
    if (isLate) return <LatePayment />;
    // Show no payment methods yet, because they may be from an earlier visit, or the amount may be out of date.
    if (isOpening || isCartOutOfSync)
      return <ActivityIndicator size="large" color={brandColor} style={styles.opening} />;
    if (isLost || (isGatewaySilent && !hasMethods)) return <NotLoaded isPage onTryAgain={tryAgain} />;
    if (!hasMethods) return <NoPaymentOptionsView />;
    return (
      <SelectedButtonContext value={onSelectedButtonLayout}>
        <SectionSeparator />
        <OptionRows entries={entries} isGatewayAwaited={isGatewayAwaited} />
        {isGatewaySilent && (
          <NotLoaded
            message={label('online_payments_not_loaded', 'Online payments could not be loaded')}
            onTryAgain={tryAgain}
          />
        )}
      </SelectedButtonContext>
    );
  };
  return (
    <View style={styles.screen}>
      <ScreenFrame
        header={<PaymentOptionsHeader onBack={onBack} />}
        contentStyle={hasMethods && !isLate && styles.list}
        scrollProps={scrollProps}
      >
        {renderContent()}
      </ScreenFrame>
      {!isLate && <PaymentOptionsOverlay isLoading={isListLoading} />}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { paddingBottom: 60 },
  opening: { flex: 1 },
});
