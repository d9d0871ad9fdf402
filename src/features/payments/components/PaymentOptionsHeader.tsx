import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { Back } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { HeaderFooterSafeAreaView } from '@/ui/layout/HeaderFooterSafeAreaView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { amountToPay } from '../selectors/amountToPay';

/** The Back button and the amount to pay, which stay visible while the payment methods scroll. */
export const PaymentOptionsHeader = ({ onBack }: { onBack: () => void }) => {
  const label = useLabel();
  const amount = useAppSelector(amountToPay);
  return (
    <HeaderFooterSafeAreaView edges={['top']}>
      <View style={styles.row}>
        <View style={styles.left}>
          <AppTouchable isDimming aria-label={label('back', 'Back')} onPress={onBack} style={styles.back}>
            <Back fill={appColors.crgba062} width={20} height={20} />
          </AppTouchable>
          <AppText role="heading" aria-level={1} type="regular" size={16} color={appColors.crgba087}>
            {label('payment_opt')}
          </AppText>
        </View>
        <View style={styles.right}>
          <AppText type="regular" size={15} color={appColors.crgba062}>
            {label('to_pay')}
          </AppText>
          <AppText isNumericValue type="regular" size={22} color={appColors.crgba087} numberOfLines={1}>
            {amount}
          </AppText>
        </View>
      </View>
    </HeaderFooterSafeAreaView>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 16, paddingHorizontal: 20, paddingVertical: 14 },
  left: { flex: 1, gap: 12 },
  back: { alignSelf: 'flex-start' },
  right: { alignItems: 'flex-end', gap: 2, maxWidth: '60%' },
});
