import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import { AppText, type AppTextProps } from '../text/AppText';
import { appColors } from '../tokens/colors';
import { useCurrency } from './currency';

type AmountTextProps = Omit<AppTextProps, 'children'> & {
  amount: number;
  /** Strikes through a price that the guest doesn't pay. */
  isStruck?: boolean;
  /** Puts a minus sign in front. */
  isDeduction?: boolean;
};

/** An amount as it appears on bills, such as ₹120 or ₹99.50. */
export const AmountText = ({ amount, isStruck, isDeduction, style, ...text }: AmountTextProps) => {
  const symbol = useCurrency();
  return (
    <AppText
      type="engsemibold"
      isNumericValue
      color={isStruck ? appColors.c7C7F8B : appColors.crgba087}
      {...text}
      style={[isStruck && styles.struck, style]}
    >
      {(isDeduction ? '- ' : '') + symbol + numberFixed(amount)}
    </AppText>
  );
};

interface BillRowProps {
  name: string;
  color?: string;
  /** Shown next to the name. */
  info?: ReactNode;
  children: ReactNode;
}

export const BillRow = ({ name, color = appColors.crgba087, info, children }: BillRowProps) => (
  <View style={styles.row}>
    <View style={styles.name}>
      <AppText type="engsemibold" color={color} style={styles.words}>
        {name}
      </AppText>
      {info}
    </View>
    <View style={styles.amounts}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 15 },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  words: { flexShrink: 1 },
  amounts: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  struck: { textDecorationLine: 'line-through' },
});
