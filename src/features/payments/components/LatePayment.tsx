import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { leavePayment } from '../actions/leavePayment';

/** Shown after a minute without an outcome. The guest can keep waiting, or return to the home screen. */
export const LatePayment = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isOrderAwaited = useAppSelector((state) => state.orderState.isCheckingOrderCreated);
  const title = isOrderAwaited
    ? label('no_order_confirmation', 'We have no confirmation of your order yet.')
    : label('no_payment_confirmation', 'We have no confirmation of your payment yet.');
  return (
    <View role="status" aria-live="polite" style={styles.container}>
      <ActivityIndicator size="large" color={brandColor} />
      <AppText type="engsemibold" size={18} color={appColors.crgba087} style={styles.words}>
        {title}
      </AppText>
      <AppText size={14} color={appColors.crgba062} lineHeight={20} style={styles.words}>
        {label(
          'payment_is_late',
          'You can wait here or go to the home screen. Please don’t pay again until you know whether this payment went through.',
        )}
      </AppText>
      <AppButton
        title={label('go_home', 'Back to home')}
        style={styles.button}
        onPress={() => dispatch(leavePayment())}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  words: { textAlign: 'center' },
  button: { minWidth: 200, marginTop: 8 },
});
