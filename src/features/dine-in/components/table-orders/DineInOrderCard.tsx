import { StyleSheet, View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import type { OrderRecord } from '@/constants/records/order';
import { dateText } from '@/constants/serverValues';
import { openOrder } from '@/features/orders/actions/openOrder';
import { isOrderCancelled, isOrderDelivered, isOrderPlaced } from '@/features/orders/rules/orderStatus';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { ifKnown } from '@/ui/text/ifKnown';
import { appColors } from '@/ui/tokens/colors';
import { CheckMark } from '../receipt/CheckMark';
import { DineInOrderCharges } from './DineInOrderCharges';
import { DineInOrderItems } from './DineInOrderItems';

interface OrderProps {
  order: OrderRecord;
}

const useStatusWord = (order: OrderRecord) => {
  const label = useLabel();
  if (isOrderCancelled(order)) return label('order_cancelled', 'cancelled');
  if (isOrderDelivered(order)) return label('served', 'SERVED');
  return isOrderPlaced(order) ? label('lined_up', 'LINED-UP') : label('preparing', 'PREPARING');
};

const DineInOrderCardHeader = ({ order }: OrderProps) => {
  const label = useLabel();
  const status = useStatusWord(order);
  const lines = order.cart?.cart_items ?? [];
  const count = lines.reduce((sum, { children }) => sum + 1 + (children?.length ?? 0), 0);
  const time = dateText(order.status?.placed_at, 'hh:mm A');
  return (
    <View style={[styles.row, styles.header]}>
      <View style={styles.words}>
        <AppText type="engsemibold" uppercase color={appColors.c293142}>
          {`${label('order', 'ORDER')} #${order.order_label}`}
        </AppText>
        <AppText size={11} uppercase color={appColors.crgba062}>
          {[time, `${count} ${label('items', 'item(s)')}`].filter(Boolean).join(' | ')}
        </AppText>
      </View>
      <AppText type="bold" uppercase color={isOrderCancelled(order) ? appColors.cdb2323 : appColors.c293142}>
        {status}
      </AppText>
    </View>
  );
};

const DineInOrderCardFooter = ({ order }: OrderProps) => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const isPaid = Boolean(order.paid_at);
  const total = ifKnown`${symbol}${numberFixed(order.net_total)}`;
  return (
    <View style={[styles.row, styles.footer]}>
      <AppText size={12} color={appColors.crgba062} numberOfLines={1} style={styles.words}>
        {order.customer?.name ? `${label('order_by', 'Ordered by')} ${order.customer.name}` : ''}
      </AppText>
      <View
        accessible
        aria-label={`${isPaid ? label('paid', 'PAID') : label('to_pay', 'To pay')} ${total}`}
        style={styles.pill}
      >
        <View style={styles.circle}>
          {isPaid ? (
            <CheckMark size={11} color={appColors.c00a03e} />
          ) : (
            <AppText size={11} type="bold" color={appColors.cdb2323}>
              !
            </AppText>
          )}
        </View>
        <AppText type="engsemibold" isNumericValue color={appColors.cfff}>
          {total}
        </AppText>
      </View>
    </View>
  );
};

export const DineInOrderCard = ({ order }: OrderProps) => {
  const dispatch = useAppDispatch();
  return (
    <AppTouchable role="link" isDimming hitSlop={0} onPress={() => dispatch(openOrder(order))} style={styles.card}>
      <DineInOrderCardHeader order={order} />
      <DineInOrderItems order={order} />
      <DineInOrderCharges order={order} />
      <DineInOrderCardFooter order={order} />
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 16,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  header: { marginHorizontal: 14, paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: appColors.crgba02 },
  footer: { paddingLeft: 14, paddingVertical: 12 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 32,
    paddingLeft: 6,
    paddingRight: 14,
    borderTopLeftRadius: 16,
    borderBottomLeftRadius: 16,
    backgroundColor: appColors.c5a5a5a,
  },
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.cfff,
  },
});
