import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { MessageCards } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { AmountWithSmallDecimals } from './AmountWithSmallDecimals';

const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.card}>
    <AppText size={10} type="engsemibold" uppercase numberOfLines={1} adjustsFontSizeToFit color={appColors.crgba062}>
      {title}
    </AppText>
    {children}
  </View>
);

const DineInToPayView = () => {
  const label = useLabel();
  const amount = useAppSelector((state) => state.orderState.dineInToPayAmount);
  return (
    <View>
      <View style={styles.toPay}>
        <MessageCards fill={appColors.crgba062} width={12} height={12} />
        <AppText size={11} type="engsemibold" uppercase color={appColors.crgba062}>
          {label('to_pay')}
        </AppText>
      </View>
      <AmountWithSmallDecimals
        amount={amount}
        sizes={[
          [29, 19],
          [40, 30],
        ]}
        isAtEnd
      />
    </View>
  );
};

const cardSizes = [
  [14, 11],
  [18, 14],
  [25, 18],
] as const;

export const DineInBillSummary = () => {
  const label = useLabel();
  const { totalDineInOrders, dineInOrdersBillTotal, dineInPrepaidAmount } = useAppSelector((state) => state.orderState);
  return (
    <View style={styles.summary}>
      <View style={styles.column}>
        <Card title={label('total_orders', 'total Orders')}>
          <AppText size={25} type="engsemibold" isNumericValue color={appColors.c293142}>
            {totalDineInOrders}
          </AppText>
        </Card>
        <Card title={label('total_bill', 'total bill')}>
          <AmountWithSmallDecimals amount={dineInOrdersBillTotal} sizes={cardSizes} />
        </Card>
      </View>
      <View style={[styles.card, styles.large]}>
        <View>
          {Number(dineInPrepaidAmount) !== 0 && (
            <>
              <View style={styles.paid}>
                <View style={styles.mark} />
                <AppText size={11} type="engsemibold" uppercase color={appColors.c00a03e}>
                  {label('paid', 'PAID')}
                </AppText>
              </View>
              <AmountWithSmallDecimals amount={dineInPrepaidAmount} sizes={[[20, 18]]} isAtEnd />
            </>
          )}
        </View>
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
  column: { flex: 1, gap: 14 },
  card: {
    justifyContent: 'center',
    height: 56,
    paddingHorizontal: 12,
    borderRadius: 10,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  large: { flex: 1.6, height: 126, justifyContent: 'space-between', paddingVertical: 8 },
  paid: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 5 },
  mark: { width: 7, height: 7, borderRadius: 4, backgroundColor: appColors.c00a03e },
  toPay: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 5 },
});
