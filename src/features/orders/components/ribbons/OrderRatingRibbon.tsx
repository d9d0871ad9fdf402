import { StyleSheet, View } from 'react-native';
import type { OrderRecord } from '@/constants/records/order';
import { isTableService } from '@/features/outlets/rules/isTableService';
import { appLinks } from '@/platform/appLinks';
import { useLabel } from '@/shell/label';
import { useAppDispatch } from '@/store/hooks';
import type { AppThunk } from '@/store/thunk';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { addOrderIdInteractedForRating } from '../../actions/orderIdsToBeRated';
import { rateOrder } from '../../actions/setOrderIdToBeRated';
import { getOrderOrderingMode } from '../../rules/getOrderOrderingMode';
import { stageText } from '../../rules/orderStage';
import { isOrderDelivered } from '../../rules/orderStatus';
import { phoneOf } from '../../rules/phoneOf';
import { AlertCircleIcon, CallIcon, StarIcon, TickCircleIcon } from '../orderIcons';
import { Ribbon } from './Ribbon';

const outletPhone = ({ outlet }: OrderRecord) => {
  const { country_code, contact_number: number } = outlet?.outlet_address ?? {};
  return phoneOf({ country_code, number });
};

/** Calls the outlet. If the order has been delivered, postpones its rating. */
const callOutlet =
  (order: OrderRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await appLinks.open(`tel:${outletPhone(order)}`).catch(() => {});
    if (isOrderDelivered(order)) dispatch(addOrderIdInteractedForRating({ orderId: order.order_id }));
  };

interface RibbonButtonProps {
  Icon: typeof CallIcon;
  title: string;
  onPress: () => void;
}

const RibbonButton = ({ Icon, title, onPress }: RibbonButtonProps) => (
  <AppTouchable isDimming hitSlop={{ top: 10, bottom: 10, left: 8, right: 8 }} onPress={onPress} style={styles.button}>
    <Icon size={18} />
    <AppText size={8} uppercase color={appColors.cfff}>
      {title}
    </AppText>
  </AppTouchable>
);

/** Shows that an order has been delivered or cancelled. Delivered orders can be rated here. */
export const OrderRatingRibbon = ({ order }: { order: OrderRecord }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isDelivered = isOrderDelivered(order);
  const mode = getOrderOrderingMode({ orderDetail: order })?.restaurant_ordering_mode;
  const canCall = !isTableService(mode) && outletPhone(order) !== undefined;
  return (
    <Ribbon
      picture={isDelivered ? <TickCircleIcon /> : <AlertCircleIcon />}
      text={stageText(order, isDelivered ? 'delivered' : 'cancelled', label)}
    >
      {canCall && (
        <RibbonButton Icon={CallIcon} title={label('call', 'CALL')} onPress={() => void dispatch(callOutlet(order))} />
      )}
      {canCall && isDelivered && <View style={styles.divider} />}
      {isDelivered && (
        <RibbonButton Icon={StarIcon} title={label('rate', 'RATE')} onPress={() => dispatch(rateOrder(order))} />
      )}
    </Ribbon>
  );
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', gap: 3, minWidth: 32 },
  divider: { width: 1, height: 22, marginHorizontal: 12, backgroundColor: appColors.cfff },
});
