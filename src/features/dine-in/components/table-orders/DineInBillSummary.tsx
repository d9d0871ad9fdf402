import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { SplitAmount } from './SplitAmount';

const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.card}>
    <AppText size={10} type="engsemibold" uppercase color={appColors.crgba062}>
      {title}
    </AppText>
    {children}
  </View>
);

/** What the table has ordered, paid, and has still to pay. */
export const DineInBillSummary = () => {
  const label = useLabel();
  const { totalDineInOrders, dineInOrdersBillTotal, dineInPrepaidAmount, dineInToPayAmount } = useAppSelector(
    (state) => state.orderState,
  );
  return (
    <View style={styles.summary}>
      <View style={styles.column}>
        <Card title={label('total_orders', 'total Orders')}>
          <AppText size={25} type="engsemibold" isNumericValue color={appColors.c293142}>
            {totalDineInOrders}
          </AppText>
        </Card>
        <Card title={label('total_bill', 'total bill')}>
          <SplitAmount amount={dineInOrdersBillTotal} size={25} decimalSize={18} />
        </Card>
      </View>
      <View style={[styles.card, styles.large]}>
        {Number(dineInPrepaidAmount) !== 0 && (
          <View style={styles.paid}>
            <View style={styles.mark} />
            <AppText size={11} type="engsemibold" uppercase color={appColors.c00a03e}>
              {label('paid', 'PAID')}
            </AppText>
            <SplitAmount amount={dineInPrepaidAmount} size={20} decimalSize={18} />
          </View>
        )}
        <AppText size={11} type="engsemibold" uppercase color={appColors.crgba062} style={styles.toPay}>
          {label('to_pay', 'To pay')}
        </AppText>
        <SplitAmount amount={dineInToPayAmount} size={40} decimalSize={30} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  column: { flex: 1, gap: 8 },
  card: {
    justifyContent: 'center',
    height: 62,
    paddingHorizontal: 12,
    borderRadius: 10,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  large: { flex: 1.5, height: 132, alignItems: 'flex-end', justifyContent: 'flex-end', paddingVertical: 12 },
  paid: { position: 'absolute', left: 12, right: 12, top: 12, flexDirection: 'row', alignItems: 'center', gap: 5 },
  mark: { width: 7, height: 7, borderRadius: 4, backgroundColor: appColors.c00a03e },
  toPay: { marginTop: 'auto' },
});
