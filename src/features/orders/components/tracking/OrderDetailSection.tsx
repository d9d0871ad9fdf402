import dayjs from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { StyleSheet, View } from 'react-native';
import { CASH_ON_DELIVERY_METHOD, CCAVENUE_METHOD } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { dateText } from '@/constants/serverValues';
import { useLabel } from '@/shell/label';
import { AppText } from '@/ui/text/AppText';
import { capitalize, setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { getOrderOrderingMode } from '../../rules/getOrderOrderingMode';

dayjs.extend(localizedFormat);

const usePaymentMode = ({ payment_method }: OrderRecord) => {
  const label = useLabel();
  const method = payment_method?.payment_method;
  if (!payment_method) return '';
  if (method === CASH_ON_DELIVERY_METHOD) return label('cash_on_delivery', 'cash on delivery');
  if (method === CCAVENUE_METHOD) return label('hdfc_payment_gateway', 'HDFC Payment Gateway');
  return label('online_payment', 'online payment');
};

/** If several tabs belong to the order's mode, uses the name of the last one. */
const modeName = (order: OrderRecord) => {
  const tab = getOrderOrderingMode({ orderDetail: order })?.tab;
  return order.outlet?.ordering_modes_tabs?.findLast((each) => each.tab === tab)?.display_name;
};

const Entry = ({ name, value }: { name: string; value: string | null | undefined }) => (
  <View style={styles.entry}>
    <AppText color={appColors.c474b5c}>{name}</AppText>
    <AppText size={12} color={appColors.c7c7f8b}>
      {value}
    </AppText>
  </View>
);

export const OrderDetailSection = ({ order }: { order: OrderRecord }) => {
  const label = useLabel();
  const paymentMode = usePaymentMode(order);
  const { order_label, token, status, table_name } = order;
  const mode = modeName(order);
  const placedAt = dateText(status?.placed_at, 'L, LT');
  return (
    <View style={styles.section}>
      <AppText role="heading" aria-level={2} size={16} type="bold" color={appColors.crgba087}>
        {capitalize(label('order_detail', 'Order Detail'))}
      </AppText>
      <Entry name={label('order_number', 'Order number')} value={`#${order_label ?? ''}`} />
      {!!token && <Entry name="Order ID" value={token} />}
      <Entry name={label('payment_mode', 'Payment Mode')} value={setFirstCharacterCapital(paymentMode)} />
      {!!placedAt && <Entry name={label('date_and_time', 'Date & Time')} value={placedAt} />}
      {!!table_name && <Entry name={label('order_table_name', 'Table')} value={table_name} />}
      {!!mode && <Entry name={label('order_ordering_mode', 'Ordering Mode')} value={mode} />}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 10, paddingTop: 20, paddingHorizontal: 15 },
  entry: { gap: 4 },
});
