import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTotalCartItemsCount } from '@/features/cart/rules/cartTotals';
import { isPaidOnline } from '@/features/checkout/rules/checkout';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectCurrentPayment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import type { DismissWay } from '@/ui/layout/OverlayFrame';
import { PressGuard } from '@/ui/layout/PressGuard';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { clearCurrentPayment, leavePayment } from '../actions/leavePayment';
import { retryPayment, tryOtherOptions } from '../actions/retryPayment';
import { FailureSvg } from '../components/paymentIcons';
import { flowOf, isPass, shownFlowOf } from '../rules/flows';
import { amountToPay } from '../selectors/amountToPay';
import { selectIsDeclined, selectUnconfirmedPayment } from '../selectors/openPayments';

/** True for a cart that is too small to be paid online, so there are no other payment methods to try. */
const selectMustPayOffline = ({ cartState, paymentState }: RootState) =>
  flowOf(paymentState) === 'cart' && !isPaidOnline(cartState.chargesAndAmount);

interface Words {
  title: string;
  text?: string;
  /** Looks neutral instead of alarming, because the payment may have gone through. */
  isCalm?: boolean;
}

/** Shows the server's reason, if there is one. Never says "failed" while the payment may have gone through. */
const useWords = (isVisible: boolean, mustPayOffline: boolean): Words => {
  const label = useLabel();
  const reason = useAppSelector((state) => state.uiModalsState.transactionFailedMessage);
  // Only look for payments if the words depend on them, because this runs even while the sheet is hidden.
  const dependsOnPayments = isVisible && !reason;
  const unconfirmed = useAppSelector((state) => (dependsOnPayments ? selectUnconfirmedPayment(state) : undefined));
  const isDeclined = useAppSelector((state) => dependsOnPayments && selectIsDeclined(state));
  if (reason) return { title: reason };
  if (unconfirmed?.whoKnows === 'order')
    return { title: label('no_order_confirmation', 'We have no confirmation of your order yet.'), isCalm: true };
  if (isDeclined)
    return {
      title: label('payment_not_approved', 'Your bank has not approved this payment.'),
      text: label('if_money_taken_wait', 'If you were charged anyway, please wait.'),
      isCalm: true,
    };
  if (unconfirmed)
    return {
      title: label('no_payment_confirmation', 'We have no confirmation of your payment yet.'),
      text: unconfirmed.isUnasked ? undefined : label('if_paid_wait', 'If you have already paid, please wait.'),
      isCalm: true,
    };
  if (mustPayOffline) return { title: label('placing_order_failed', 'placing order failed') };
  return {
    title: label('transaction_failed', 'Transaction failed'),
    text: label('transaction_failed_description'),
  };
};

const TransactionFailedBanner = ({ title, text, isCalm, mayHaveWorked }: Words & { mayHaveWorked: boolean }) => {
  const brandColor = useAppSelector(selectBrandColor);
  // A capital letter on each word suits "Transaction failed", but not the longer messages.
  const textStyle = !mayHaveWorked && styles.capitalised;
  return (
    <View
      role={isCalm ? 'status' : 'alert'}
      style={[
        styles.banner,
        { backgroundColor: isCalm ? appColors.cf2f2f2 : getBrandColorWithOpacity(0.3, brandColor) },
      ]}
    >
      {!isCalm && <FailureSvg fill={brandColor} />}
      <View style={styles.texts}>
        <AppText type="bold" color={appColors.crgba087} lineHeight={20} style={textStyle}>
          {title}
        </AppText>
        {!!text && (
          <AppText color={isCalm ? appColors.crgba062 : appColors.crgba087} lineHeight={20} style={textStyle}>
            {text}
          </AppText>
        )}
      </View>
    </View>
  );
};

const AmountLine = () => {
  const label = useLabel();
  const amount = useAppSelector(amountToPay);
  const isForPass = useAppSelector(({ paymentState }) => isPass(shownFlowOf(paymentState)));
  const count = useAppSelector(({ cartState }) => getTotalCartItemsCount({ cartItems: cartState.cartItems }));
  return (
    <AppText type="bold" size={16} color={appColors.crgba087}>
      {`${label('to_pay')} ${amount}`}
      {!isForPass && count > 0 && (
        <AppText size={13} color={appColors.crgba062}>{` (${count} ${label('item')})`}</AppText>
      )}
    </AppText>
  );
};

/** Shown if a payment or order has failed or its outcome is unknown. Guests can retry or use another payment method. */
export const TransactionFailedModal = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const [isRetrying, setIsRetrying] = useState(false);
  const isAtHome = useAppSelector(({ applicationState }) => applicationState.currentActiveScreen === 'home');
  const mustPayOffline = useAppSelector(selectMustPayOffline);
  const words = useWords(isVisible, mustPayOffline);
  const isPaid = useAppSelector((state) => selectCurrentPayment(state)?.money === 'taken');
  const mayHaveWorked = isPaid || Boolean(words.isCalm);
  const hasRetry = useAppSelector((state) => state.uiModalsState.showTwoButtons) || mustPayOffline;

  // Home doesn't show this sheet, so end the payment there, or the sheet would open on the next screen. Check the route
  // as well, because `isAtHome` may be out of date just after a payment screen has opened.
  useEffect(() => {
    if (isVisible && isAtHome && !isOnPaymentRoute()) dispatch(clearCurrentPayment());
  }, [isVisible, isAtHome, dispatch]);

  /** Guests can only dismiss the sheet if RETRY is its only button. If they may have paid, Back opens home. */
  const dismiss = (way: DismissWay) => {
    if (mustPayOffline) dispatch(clearCurrentPayment());
    else if (mayHaveWorked && way === 'back') dispatch(leavePayment());
  };

  const retry = async () => {
    setIsRetrying(true);
    await dispatch(retryPayment());
    setIsRetrying(false);
  };
  const outlined = { backgroundColor: appColors.cfff, borderColor: brandColor, borderWidth: 1 };

  return (
    <BottomSheet
      isVisible={isVisible && !isAtHome}
      onClose={onClose}
      label={words.title}
      backdropColor="rgba(0, 0, 0, 0.7)"
      onDismiss={dismiss}
      contentStyle={styles.content}
    >
      <TransactionFailedBanner {...words} mayHaveWorked={mayHaveWorked} />
      {!mustPayOffline && !mayHaveWorked && <AmountLine />}
      <PressGuard style={[styles.buttons, mustPayOffline && styles.farButtons]}>
        {hasRetry && (
          <AppButton
            title={label('retry', 'Retry').toUpperCase()}
            titleStyle={styles.buttonTitle}
            disabled={mustPayOffline && isRetrying}
            onPress={() => void retry()}
          />
        )}
        {!mustPayOffline && (
          <AppButton
            title={label('try_others', 'Try others').toUpperCase()}
            titleStyle={[styles.buttonTitle, hasRetry && { color: brandColor }]}
            style={hasRetry && outlined}
            onPress={() => void dispatch(tryOtherOptions())}
          />
        )}
      </PressGuard>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  content: { padding: 20, gap: 20 },
  banner: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: 12, borderCurve: 'continuous' },
  texts: { flex: 1, gap: 6 },
  capitalised: { textTransform: 'capitalize' },
  buttons: { gap: 12 },
  farButtons: { marginTop: 10 },
  buttonTitle: { fontSize: 18 },
});
