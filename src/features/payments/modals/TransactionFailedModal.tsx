import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTotalCartItemsCount } from '@/features/cart/rules/cartTotals';
import { isPaidOnline } from '@/features/checkout/rules/checkout';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { clearPaymentState } from '@/store/setters/payments';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectPayment } from '@/store/slices/ledgerState';
import type { RootState } from '@/store/state';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import type { DismissWay } from '@/ui/layout/OverlayFrame';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { dropPayment, leavePayment } from '../actions/leavePayment';
import { retryPayment, tryOtherOptions } from '../actions/retryPayment';
import { FailureSvg } from '../components/paymentIcons';
import { amountToPay } from '../rules/amountToPay';
import { flowOf, shownFlowOf } from '../rules/flows';

/** The cart was ordered without an online payment: there are no other ways to pay for it. */
const selectIsOrderOnly = ({ cartState, paymentState }: RootState) =>
  flowOf(paymentState) === 'cart' && !isPaidOnline(cartState.chargesAndAmount);

/** Nobody has said yet how the payment went, or there is nothing yet for the money that was taken. */
const selectIsUnconfirmed = (state: RootState) => (selectPayment(state)?.money ?? 'settled') !== 'settled';

const TransactionFailedBanner = ({ isOrderOnly }: { isOrderOnly: boolean }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const message = useAppSelector((state) => state.uiModalsState.transactionFailedMessage);
  const isUnconfirmed = useAppSelector(selectIsUnconfirmed);
  const title = isOrderOnly
    ? label('placing_order_failed', 'placing order failed')
    : label('transaction_failed', 'Transaction failed');
  const words = isUnconfirmed ? undefined : styles.capitalised;

  return (
    <View role="alert" style={[styles.banner, { backgroundColor: getBrandColorWithOpacity(0.3, brandColor) }]}>
      <FailureSvg fill={brandColor} />
      <View style={styles.words}>
        <AppText type="bold" color={appColors.crgba087} style={words}>
          {message || title}
        </AppText>
        {!message && !isOrderOnly && (
          <AppText color={appColors.crgba087} style={words}>
            {label('transaction_failed_description')}
          </AppText>
        )}
      </View>
    </View>
  );
};

const AmountLine = () => {
  const label = useLabel();
  const amount = useAppSelector(amountToPay);
  const isPass = useAppSelector(({ paymentState }) => ['club', 'voucher'].includes(shownFlowOf(paymentState)));
  const count = useAppSelector(({ cartState }) => getTotalCartItemsCount({ cartItems: cartState.cartItems }));
  return (
    <AppText type="bold" size={16} color={appColors.crgba087}>
      {`${label('to_pay')} ${amount}`}
      {!isPass && count > 0 && <AppText size={13} color={appColors.crgba062}>{` (${count} ${label('item')})`}</AppText>}
    </AppText>
  );
};

/** Tells that a payment or an order did not go through, or that nobody knows yet, and offers the ways on. */
export const TransactionFailedModal = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const [isRetrying, setIsRetrying] = useState(false);
  const isAtHome = useAppSelector(({ applicationState }) => applicationState.currentActiveScreen === 'home');
  const isOrderOnly = useAppSelector(selectIsOrderOnly);
  const isUnconfirmed = useAppSelector(selectIsUnconfirmed);
  const message = useAppSelector((state) => state.uiModalsState.transactionFailedMessage);
  const isPaid = useAppSelector((state) => selectPayment(state)?.money === 'taken');
  const hasRetry = useAppSelector((state) => state.uiModalsState.showTwoButtons) || isOrderOnly;
  const hasOthers = !isOrderOnly;

  const leave = () => {
    onClose();
    dispatch(isUnconfirmed ? dropPayment() : clearPaymentState());
  };
  // It would lie in wait there and open on the next screen. The store hears of a payment screen a moment after it opens.
  const leaveAtHome = useEffectEvent(leave);
  useEffect(() => {
    if (isVisible && isAtHome && !isOnPaymentRoute()) leaveAtHome();
  }, [isVisible, isAtHome]);

  const dismiss = (way: DismissWay) => {
    if (isOrderOnly) leave();
    else if (isUnconfirmed && way === 'back') dispatch(leavePayment());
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
      label={message || label('transaction_failed', 'Transaction failed')}
      backdropColor="rgba(0, 0, 0, 0.7)"
      onDismiss={dismiss}
      contentStyle={styles.content}
    >
      <TransactionFailedBanner isOrderOnly={isOrderOnly} />
      {!isOrderOnly && !isPaid && <AmountLine />}
      <View style={[styles.buttons, isOrderOnly && styles.farButtons]}>
        {hasRetry && (
          <AppButton
            title={label('retry', 'Retry').toUpperCase()}
            titleStyle={styles.buttonTitle}
            disabled={isOrderOnly && isRetrying}
            onPress={() => void retry()}
          />
        )}
        {hasOthers && (
          <AppButton
            title={label('try_others', 'Try others').toUpperCase()}
            titleStyle={[styles.buttonTitle, hasRetry && { color: brandColor }]}
            style={hasRetry && outlined}
            onPress={() => void dispatch(tryOtherOptions())}
          />
        )}
      </View>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  content: { padding: 20, gap: 20 },
  banner: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: 12, borderCurve: 'continuous' },
  words: { flex: 1, gap: 6 },
  capitalised: { textTransform: 'capitalize' },
  buttons: { gap: 12 },
  farButtons: { marginTop: 10 },
  buttonTitle: { fontSize: 18 },
});
