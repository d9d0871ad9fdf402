import { StyleSheet, View } from 'react-native';
import { readNumber } from '@/constants/readNumber';
import type { OrderRecord } from '@/constants/records/order';
import type { Amount } from '@/constants/records/values';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { useCurrency } from '@/ui/items/currency';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { orderSavings } from '../../rules/orderSavings';
import { CashbackIcon } from '../orderIcons';

interface CashbackEarningNoteProps {
  value?: Amount;
  isDeliveredOrder: boolean;
  isCanceledOrder: boolean;
  isOrderRefunded: boolean;
  isOrderRefundInitiated: boolean;
}

/** The cashback for this order. Hidden if the order was cancelled, or once a refund has been initiated. */
export const CashbackEarningNote = ({
  value,
  isDeliveredOrder,
  isCanceledOrder,
  isOrderRefunded,
  isOrderRefundInitiated,
}: CashbackEarningNoteProps) => {
  const label = useLabel();
  const symbol = useCurrency();
  const brandColor = useAppSelector(selectBrandColor);
  if (readNumber(value) === 0 || isCanceledOrder || isOrderRefunded || isOrderRefundInitiated) return null;
  const [start, end] = isDeliveredOrder
    ? [label('you_have_collected', 'you have collected'), label('on_this_order', 'on this order')]
    : [label('you_will_collect', 'you will collect'), label('on_completion_of_order', 'on completion of this order')];
  return (
    <View style={styles.cashback}>
      <CashbackIcon fill={brandColor} />
      <AppText type="engsemibold" color={appColors.c474b5c} style={styles.sentence}>
        {`${setFirstCharacterCapital(start)} ${symbol}${value} ${end}.`}
      </AppText>
    </View>
  );
};

export const OrderSavingsBanner = ({ order }: { order: OrderRecord }) => {
  const label = useLabel();
  const symbol = useCurrency();
  const charges = useAppSelector((state) => state.orderState.orderChargesAndAmount);
  const saved = orderSavings(order, charges);
  if (!saved) return null;
  return (
    <View style={styles.savings}>
      <AppText size={16} numberOfLines={1} adjustsFontSizeToFit color={appColors.c00a03e}>
        {label('you_saved')}
        <AppText isNumericValue color={appColors.c00a03e}>{` ${symbol}${saved.toFixed(2)} `}</AppText>
        {label('on_the_bill')}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  cashback: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingTop: 15, paddingHorizontal: 15 },
  sentence: { flex: 1 },
  savings: {
    height: 35,
    justifyContent: 'center',
    marginTop: 15,
    marginHorizontal: 15,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: appColors.c00a03e,
    backgroundColor: appColors.crgba0160,
  },
});
