import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { formateDate } from '@/constants/formats';
import type { CustomerBillPayment } from '@/constants/records/table';
import { StatusBadge } from '@/features/orders/components/StatusBadge';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setPaymentDetail } from '@/store/setters/payments';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { PokerCoinSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { getBillStatusLabel } from '../../rules/getBillStatusLabel';

export const PastBillPaymentCard = ({ payment }: { payment: CustomerBillPayment }) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);

  const open = () => {
    // The receipt reads the outlet's name and address from `outlet_address`.
    const outlet = { outlet_address: { ...payment.outlet } };
    dispatch(setPaymentDetail({ data: { ...payment, isPastBillPayment: true, outlet } }));
    navigation.navigate('dine-in-paymentSuccess-screen');
  };
  return (
    <AppTouchable role="link" isDimming hitSlop={0} onPress={open} style={styles.card}>
      <View style={styles.row}>
        <View style={styles.words}>
          <AppText size={16} type="engsemibold" color={appColors.c474b5c} numberOfLines={1}>
            {payment.outlet?.name}
          </AppText>
          <AppText type="engsemibold" color={appColors.c7c7f8b}>
            {payment.outlet?.city}
          </AppText>
        </View>
        <AppText type="engsemibold" isNumericValue color={appColors.c474b5c}>
          {`${symbol}${payment.amount ?? ''}`}
        </AppText>
      </View>
      <View style={styles.state}>
        <StatusBadge {...getBillStatusLabel({ billItem: payment, label })} />
      </View>
      {!!Number(payment.cashback) && (
        <View style={styles.cashback}>
          <PokerCoinSvg fill={brandColor} />
          <AppText size={12} color={appColors.c474b5c} style={styles.words}>
            {`${label('you_earned', 'You earned')} `}
            <AppText size={12} type="bold" color={appColors.c474b5c}>
              {`${symbol}${payment.cashback} `}
            </AppText>
            {label('past_bill_payment_cash_back_in_your_balance', 'cashback in your loyalty balance.')}
          </AppText>
        </View>
      )}
      <View>
        <AppText type="engsemibold" uppercase color={appColors.c7c7f8b}>
          {label('paid_on', 'paid on')}
        </AppText>
        <AppText color={appColors.c474b5c}>{formateDate(payment.paid_at)}</AppText>
      </View>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  card: {
    gap: 12,
    marginHorizontal: 15,
    marginTop: 15,
    padding: 15,
    borderWidth: 1,
    borderRadius: 12,
    borderCurve: 'continuous',
    borderColor: appColors.cdedede,
  },
  row: { flexDirection: 'row', gap: 12 },
  words: { flex: 1 },
  state: { flexDirection: 'row' },
  cashback: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
