import { StyleSheet, View } from 'react-native';
import { PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectUserData } from '@/store/slices/userState';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { guestRefundStage } from '../../rules/guestRefundStage';
import { type OrderStage, type RefundStage, stageOf, stageText } from '../../rules/orderStage';
import {
  CancelledIcon,
  DeliveredIcon,
  OnTheWayIcon,
  PlacedIcon,
  PreparingIcon,
  ReadyForPickUpIcon,
} from '../orderIcons';
import { OrderArrivingView } from './OrderArrivingView';

const icons: Record<OrderStage | RefundStage, typeof PlacedIcon> = {
  refundFailed: CancelledIcon,
  refunded: DeliveredIcon,
  refundInitiated: CancelledIcon,
  cancelled: CancelledIcon,
  delivered: DeliveredIcon,
  placed: PlacedIcon,
  accepted: PreparingIcon,
  ready: PreparingIcon,
  riderReached: PreparingIcon,
  onTheWay: OnTheWayIcon,
};

const useStatusLabel = () => {
  const label = useLabel();
  return (order: OrderRecord, stage: OrderStage | RefundStage) => {
    if (stage === 'refundFailed') return label('order_refund_failed', 'order_refund_failed');
    if (stage === 'refunded') return label('order_refunded', 'OrderRefunded');
    if (stage === 'refundInitiated') return label('order_refund_initiated', 'OrderRefundInitiated');
    return stage === 'onTheWay' ? label('food_on_the_way', 'Food on the way') : stageText(order, stage, label);
  };
};

const renderOrderStatusImage = (order: OrderRecord, stage: OrderStage | RefundStage, brandColor: string) => {
  const isReadyToFetch = stage === 'ready' && order.ordering_mode?.tab === PICK_UP_MODE;
  const Icon = isReadyToFetch ? ReadyForPickUpIcon : icons[stage];
  return <Icon fill={Icon === DeliveredIcon ? appColors.c03bf00 : brandColor} />;
};

export const OrderStatusRow = ({ order }: { order: OrderRecord }) => {
  const getStatusLabel = useStatusLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const customerId = useAppSelector((state) => selectUserData(state)?.id);

  const stage = guestRefundStage(order, customerId) ?? stageOf(order);
  return (
    <>
      <OrderArrivingView order={order} />
      <View role="status" style={styles.row}>
        {renderOrderStatusImage(order, stage, brandColor)}
        <AppText titleCase type="engsemibold" size={16} color={appColors.c474b5c} style={styles.text}>
          {getStatusLabel(order, stage)}
        </AppText>
      </View>
      <SectionSeparator />
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 15 },
  text: { flex: 1 },
});
