import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { appState } from '@/platform/appState';
import { WebPageView } from '@/platform/webPageView';
import { useLabel } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { useHideFromCrashReports } from '@/shell/useHideFromCrashReports';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { CrossSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { HeaderFooterSafeAreaView } from '@/ui/layout/HeaderFooterSafeAreaView';
import { KeyboardFreeView } from '@/ui/layout/keyboard';
import type { ModalProps } from '@/ui/layout/modalProps';
import { OverlayFrame } from '@/ui/layout/OverlayFrame';
import { useOverlay } from '@/ui/layout/useOverlay';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { cancelPage, closeBrokenPage, completePage, completePageIfPaid, failPage } from '../actions/gatewayPage';
import { isLastGatewayPage, pageRequest, readMessage } from '../rules/gatewayPage';
import { outcomeTimeout } from '../rules/timeouts';
import { amountToPay } from '../selectors/amountToPay';

/** Asks guests who close the page whether to cancel, except on a receipt. The gateway's last page can't be closed. */
const useClosing = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const [isAtEnd, setIsAtEnd] = useState(false);
  /** True while the guest is asked whether to cancel, and once they have tried to close the gateway's last page. */
  const [isCovered, setIsCovered] = useState(false);
  // A ref, because the gateway may reach its last page while the alert is open.
  const isAtEndNow = useRef(false);
  const isReceipt = useAppSelector((state) => Boolean(state.paymentState.processTransactionSuccessData?.isReceipt));

  const close = () => {
    if (isReceipt) return dispatch(completePage());
    setIsCovered(true);
    if (isAtEnd) return;
    showAppAlert({
      noOfButtons: 2,
      title: label('cancel_transaction', 'transaction'),
      message: label('do_want_cancel_transaction', 'Do you want to cancel this transaction?'),
      onPressOk: () => {
        if (!isAtEndNow.current) void dispatch(cancelPage());
      },
      onPressCancel: () => {
        setIsCovered(false);
        void dispatch(completePageIfPaid());
      },
    });
  };
  const onAddress = (address: string) => {
    if (!isLastGatewayPage(address)) return;
    isAtEndNow.current = true;
    setIsAtEnd(true);
  };
  return { isAtEnd, isCovered, close, onAddress };
};

const GatewayPage = (props: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const progress = useSharedValue(0);
  const page = useAppSelector((state) => state.paymentState.processTransactionSuccessData);
  const amount = useAppSelector(amountToPay);
  const { isAtEnd, isCovered, close, onAddress } = useClosing();
  const request = page && pageRequest(page);
  // Guests type card numbers and passwords here.
  useHideFromCrashReports();

  // The gateway's last page normally reports how the payment went. If it doesn't, ask the gateway.
  useEffect(() => {
    if (!isAtEnd) return;
    const timer = setTimeout(() => dispatch(completePage()), outcomeTimeout);
    return () => clearTimeout(timer);
  }, [isAtEnd, dispatch]);

  // Guests who return to the app may have paid in their bank's app.
  useEffect(
    () =>
      appState.listen((state) => {
        if (state === 'active') void dispatch(completePageIfPaid());
      }),
    [dispatch],
  );

  const onMessage = (text: string) => {
    const outcome = readMessage(text);
    if (outcome) dispatch(outcome === 'paid' ? completePage() : failPage());
  };

  return (
    <OverlayFrame {...props} label={label('makepayment', 'Make payment')} onDismiss={close} progress={progress}>
      <View style={styles.screen}>
        <HeaderFooterSafeAreaView edges={['top']}>
          <View style={styles.header}>
            {!isAtEnd && (
              <AppTouchable isDimming aria-label={label('close', 'Close')} onPress={close}>
                <CrossSvg fill={appColors.crgba087} />
              </AppTouchable>
            )}
            <AppText role="heading" size={16} type="engsemibold" color={appColors.crgba087} style={styles.title}>
              {label('makepayment', 'Make payment')}
            </AppText>
            <AppText isNumericValue type="bold" size={16} color={appColors.crgba087}>
              {amount}
            </AppText>
          </View>
        </HeaderFooterSafeAreaView>
        <KeyboardFreeView style={styles.page}>
          {request && (
            <WebPageView
              {...request}
              isHdfcPayment={page?.isHdfcPayment}
              onMessage={onMessage}
              onHttpError={() => dispatch(completePage())}
              onLoadError={() => dispatch(closeBrokenPage())}
              onAddress={onAddress}
            />
          )}
        </KeyboardFreeView>
        <HeaderFooterSafeAreaView edges={['bottom']}>
          {page?.isReceipt && (
            <View style={styles.footer}>
              <AppButton title={label('continue', 'Continue')} onPress={() => dispatch(completePage())} />
            </View>
          )}
        </HeaderFooterSafeAreaView>
        {isCovered && (
          <View style={styles.busy}>
            <ActivityIndicator size="large" color={appColors.cfff} />
          </View>
        )}
      </View>
    </OverlayFrame>
  );
};

/** Shows the page of a gateway or bank until the payment there has ended. */
export const PaymentWebViewModal = (props: ModalProps) => {
  const dispatch = useAppDispatch();
  // If the modal crashes, the payment may still have gone through, so treat it like a page that can't be reached.
  useOverlay(props.isVisible, <GatewayPage {...props} />, { onClose: () => dispatch(closeBrokenPage()) });
  return null;
};

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: appColors.cfff },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 52,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: appColors.crgba01,
  },
  title: { flex: 1, textTransform: 'capitalize' },
  page: { flex: 1 },
  footer: { padding: 20 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
});
