import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { amountToPay } from '../selectors/amountToPay';

/** The amount to pay, for forms that cover the payment options and their header. */
export const AmountDue = () => {
  const label = useLabel();
  return (
    <View style={styles.row}>
      <AppText color={appColors.crgba062}>{label('to_pay')}</AppText>
      <AppText isNumericValue type="bold" size={16} color={appColors.crgba087}>
        {useAppSelector(amountToPay)}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
});
