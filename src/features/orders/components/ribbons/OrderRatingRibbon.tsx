import { StyleSheet, View } from 'react-native';
import { FINE_DINE, QSR } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { appLinks } from '@/platform/appLinks';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleOrderRateModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { addOrderIdInteractedForRating } from '../../actions/orderIdsToBeRated';
import { getOrderOrderingMode } from '../../rules/getOrderOrderingMode';
import { stageText } from '../../rules/orderStage';
import { isOrderCancelled, isOrderDelivered } from '../../rules/orderStatus';
import { phoneOf } from '../../rules/phoneOf';
import { AlertCircleIcon, CallIcon, StarIcon, TickCircleIcon } from '../orderIcons';
import { Ribbon } from './Ribbon';

/** Whoever has called about a delivered order is asked for the rating later. */
const callOutlet =
  (order: OrderRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { country_code, contact_number: number } = order.outlet?.outlet_address ?? {};
    await appLinks.open(`tel:${phoneOf({ country_code, number })}`).catch(() => {});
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

/** Tells that an order has ended, and asks how it was. */
export const OrderRatingRibbon = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const order = useAppSelector((state) => state.orderState.orderWillBeRated);
  if (!order) return null;

  const isDelivered = isOrderDelivered(order);
  const mode = getOrderOrderingMode({ orderDetail: order })?.restaurant_ordering_mode;
  const hasCall = mode !== QSR && mode !== FINE_DINE;
  const Picture = isOrderCancelled(order) ? AlertCircleIcon : TickCircleIcon;
  return (
    <Ribbon picture={<Picture />} text={stageText(order, isDelivered ? 'delivered' : 'cancelled', label)}>
      {hasCall && (
        <RibbonButton Icon={CallIcon} title={label('call', 'CALL')} onPress={() => void dispatch(callOutlet(order))} />
      )}
      {hasCall && isDelivered && <View style={styles.divider} />}
      {isDelivered && (
        <RibbonButton
          Icon={StarIcon}
          title={label('rate', 'RATE')}
          onPress={() => dispatch(toggleOrderRateModal(true))}
        />
      )}
    </Ribbon>
  );
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', gap: 3, minWidth: 32 },
  divider: { width: 1, height: 22, marginHorizontal: 12, backgroundColor: appColors.cfff },
});
