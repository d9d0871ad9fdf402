import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { leavePayment } from '../actions/leavePayment';

/** After a minute without an outcome: the app goes on asking, and the guest may go. */
export const LatePayment = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isOrderAwaited = useAppSelector((state) => state.orderState.isCheckingOrderCreated);
  const title = isOrderAwaited
    ? label('no_order_confirmation', 'We have no confirmation of your order yet.')
    : label('no_payment_confirmation', 'We have no confirmation of your payment yet.');
  return (
    <View role="status" aria-live="polite" style={styles.place}>
      <ActivityIndicator size="large" color={brandColor} />
      <AppText type="engsemibold" size={18} color={appColors.crgba087} style={styles.words}>
        {title}
      </AppText>
      <AppText size={14} color={appColors.crgba062} lineHeight={20} style={styles.words}>
        {label('payment_is_late', 'You can wait here or go home. Please don’t pay again before you know how it went.')}
      </AppText>
      <AppButton title={label('go_home', 'Go home')} style={styles.button} onPress={() => dispatch(leavePayment())} />
    </View>
  );
};

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  words: { textAlign: 'center' },
  button: { minWidth: 200, marginTop: 8 },
});
