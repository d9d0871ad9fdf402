import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { OrderRecord } from '@/constants/records/order';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { openOrder } from '../../actions/openOrder';
import { generateOrderItemsString } from '../../rules/generateOrderItemsString';
import { getOrderStatusLabel } from '../../rules/getOrderStatusLabel';
import { type RefundStep, refundSteps, shortDateTime, shouldShowRefund } from '../../rules/refundSteps';
import { currencyOf } from '../../selectors/currencyOf';
import { StatusBadge } from '../StatusBadge';
import { RefundTracker } from './RefundTracker';

interface OrderProps {
  order: OrderRecord;
}

const RefundBox = ({ order, steps }: OrderProps & { steps: RefundStep[] }) => {
  const label = useLabel();
  const symbol = useAppSelector(currencyOf(order));
  return (
    <View style={styles.refund}>
      <AppText type="bold" size={18} isNumericValue color={appColors.c474b5c}>
        {`${symbol}${order.net_total ?? ''} `}
        <AppText size={12} color={appColors.c474b5c}>
          {label('total_refund_amount', 'Total refund amount')}
        </AppText>
      </AppText>
      <RefundTracker data={{ steps }} />
    </View>
  );
};

const OrderSummary = ({ order, steps }: OrderProps & { steps: RefundStep[] }) => {
  const label = useLabel();
  const symbol = useAppSelector(currencyOf(order));
  const brandColor = useAppSelector(selectBrandColor);
  const { outlet, status, ordering_mode } = order;
  return (
    <>
      <AppText type="engsemibold" numberOfLines={1} color={appColors.c474b5c}>
        {[outlet?.outlet_address?.city, outlet?.name].filter(Boolean).join(' • ')}
      </AppText>
      <View style={styles.state}>
        <StatusBadge {...getOrderStatusLabel({ order, label, refundData: steps })} />
        <AppText type="engsemibold" size={16} isNumericValue color={appColors.c474b5c}>
          {`${symbol}${order.net_total ?? ''}`}
        </AppText>
      </View>
      <View style={styles.divider} />
      <AppText numberOfLines={2} lineHeight={20} color={appColors.c474b5c} style={styles.items}>
        {generateOrderItemsString(order)}
      </AppText>
      <AppText size={12} color={appColors.c7c7f8b}>
        {[shortDateTime(status?.placed_at), ordering_mode?.display_name].filter(Boolean).join(' | ')}
      </AppText>
      <AppText size={12} type="engsemibold" color={brandColor}>
        {`${label('view_details', 'VIEW DETAILS')} >`}
      </AppText>
    </>
  );
};

export const PastOrderCard = ({ orderItem: order }: { orderItem: OrderRecord }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const [isOpening, setIsOpening] = useState(false);
  const steps = refundSteps(order, label);

  const onPress = async () => {
    setIsOpening(true);
    await dispatch(openOrder(order));
    setIsOpening(false);
  };
  return (
    <View style={styles.card}>
      <AppTouchable
        hitSlop={0}
        isBusy={isOpening}
        onPress={() => void onPress()}
        style={({ pressed }) => [styles.summary, pressed && { opacity: 0.7 }]}
      >
        <OrderSummary order={order} steps={steps} />
        {isOpening && (
          <View style={styles.busy}>
            <ActivityIndicator size="large" color={brandColor} />
          </View>
        )}
      </AppTouchable>
      {shouldShowRefund(order) && <RefundBox order={order} steps={steps} />}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 15,
    marginTop: 15,
    borderWidth: 1,
    borderColor: appColors.crgba01,
    borderRadius: 12,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  summary: { gap: 8, padding: 15 },
  state: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  divider: { height: 1, backgroundColor: appColors.crgba01 },
  items: { lineHeight: 20 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.crgba255,
  },
  refund: {
    gap: 10,
    marginHorizontal: 15,
    marginBottom: 15,
    paddingTop: 12,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: appColors.cC83E27,
    backgroundColor: getBrandColorWithOpacity(0.06, appColors.cC83E27),
  },
});
