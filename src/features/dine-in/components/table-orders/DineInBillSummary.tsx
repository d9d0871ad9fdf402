import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { MessageCards } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { AmountWithSmallDecimals } from './AmountWithSmallDecimals';

const CARD_HEIGHT = 56;
const CARD_GAP = 14;

const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.card}>
    <AppText size={10} type="engsemibold" uppercase numberOfLines={1} adjustsFontSizeToFit color={appColors.crgba062}>
      {title}
    </AppText>
    {children}
  </View>
);

const PrepaidView = () => {
  const label = useLabel();
  const amount = useAppSelector((state) => state.orderState.dineInPrepaidAmount);
  if (Number(amount) === 0) return null;
  return (
    <View>
      <View style={styles.label}>
        <View style={styles.mark} />
        <AppText size={11} type="engsemibold" uppercase color={appColors.c00a03e}>
          {label('paid', 'PAID')}
        </AppText>
      </View>
      <AmountWithSmallDecimals amount={amount} sizes={[{ whole: 20, decimals: 18 }]} isRightAligned />
    </View>
  );
};

const DineInToPayView = () => {
  const label = useLabel();
  const amount = useAppSelector((state) => state.orderState.dineInToPayAmount);
  return (
    <View style={styles.toPay}>
      <View style={styles.label}>
        <MessageCards fill={appColors.crgba062} width={12} height={12} />
        <AppText size={11} type="engsemibold" uppercase color={appColors.crgba062}>
          {label('to_pay')}
        </AppText>
      </View>
      <AmountWithSmallDecimals
        amount={amount}
        sizes={[
          { whole: 29, decimals: 19 },
          { whole: 40, decimals: 30 },
        ]}
        isRightAligned
      />
    </View>
  );
};

export const DineInBillSummary = () => {
  const label = useLabel();
  const { totalDineInOrders, dineInOrdersBillTotal } = useAppSelector((state) => state.orderState);
  return (
    <View style={styles.summary}>
      <View style={styles.column}>
        <Card title={label('total_orders', 'total Orders')}>
          <AppText size={25} type="engsemibold" isNumericValue color={appColors.c293142}>
            {totalDineInOrders}
          </AppText>
        </Card>
        <Card title={label('total_bill', 'total bill')}>
          <AmountWithSmallDecimals
            amount={dineInOrdersBillTotal}
            sizes={[
              { whole: 14, decimals: 11 },
              { whole: 18, decimals: 14 },
              { whole: 25, decimals: 18 },
            ]}
          />
        </Card>
      </View>
      <View style={[styles.card, styles.large]}>
        <PrepaidView />
        <DineInToPayView />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  summary: {
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 14,
    borderBottomColor: appColors.cd8d8d8,
  },
  column: { flex: 1, gap: CARD_GAP },
  card: {
    justifyContent: 'center',
    height: CARD_HEIGHT,
    paddingHorizontal: 12,
    borderRadius: 10,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  large: { flex: 1.6, height: 2 * CARD_HEIGHT + CARD_GAP, paddingVertical: 8 },
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 5 },
  mark: { width: 7, height: 7, borderRadius: 4, backgroundColor: appColors.c00a03e },
  // Keeps the amount at the bottom of the card, even if nothing is prepaid.
  toPay: { marginTop: 'auto' },
});
