import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { DELIVERY_MODE, PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { backButton } from '@/platform/backButton';
import { useLabel } from '@/shell/label';
import { resetNavigationStack } from '@/shell/navigationRef';
import { NotLoaded } from '@/shell/NotLoaded';
import type { RouteParams } from '@/shell/routes';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectShownOrder } from '@/store/slices/orderState';
import { CurrencyContext } from '@/ui/items/currency';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { appColors } from '@/ui/tokens/colors';
import { fetchPlacedOrderById } from '../actions/fetchPlacedOrderById';
import { OrderBill } from '../components/tracking/OrderBill';
import { OrderDetailSection } from '../components/tracking/OrderDetailSection';
import { OrderItem } from '../components/tracking/OrderItem';
import { CashbackEarningNote, OrderSavingsBanner } from '../components/tracking/OrderNotes';
import { OrderStatusRow } from '../components/tracking/OrderStatusRow';
import { OrderTrackingHeader } from '../components/tracking/OrderTrackingHeader';
import { OrderTrackingMap } from '../components/tracking/OrderTrackingMap';
import { PickUpOutletSection, RestaurantAddress, UserLocationSection } from '../components/tracking/PlaceSections';
import { RiderInformationSection } from '../components/tracking/RiderInformationSection';
import { useOrderPolling } from '../components/tracking/useOrderPolling';
import { isOrderCancelled, isOrderDelivered, isOrderRefunded, isOrderRefundInitiated } from '../rules/orderStatus';
import { currencyOf } from '../selectors/currencyOf';

const useBackButton = () => {
  const goBack = useEffectEvent(useGoBack());
  useEffect(
    () =>
      backButton.listen(() => {
        goBack();
        return true;
      }),
    [],
  );
};

const OrderSections = ({ order }: { order: OrderRecord }) => {
  const cashback = useAppSelector((state) => state.orderState.orderChargesAndAmount.cashback);
  return (
    <CurrencyContext value={useAppSelector(currencyOf(order))}>
      <View style={styles.sections}>
        <OrderStatusRow order={order} />
        <UserLocationSection order={order} />
        <PickUpOutletSection order={order} />
        <RiderInformationSection order={order} />
        <RestaurantAddress order={order} />
        <View style={styles.items}>
          {order.cart?.cart_items?.map((item, index) => (
            <OrderItem key={index} data={item} />
          ))}
        </View>
        <OrderBill order={order} />
        <CashbackEarningNote
          value={cashback?.can_earn_cashback}
          isDeliveredOrder={isOrderDelivered(order)}
          isCanceledOrder={isOrderCancelled(order)}
          isOrderRefunded={isOrderRefunded(order)}
          isOrderRefundInitiated={isOrderRefundInitiated(order)}
        />
        <OrderSavingsBanner order={order} />
        <OrderDetailSection order={order} />
      </View>
    </CurrencyContext>
  );
};

/** The tracking screen. Also shows past orders, but without a map or updates. */
export const OrderPlaced = () => {
  const { isPastOrderDetail = false } = useRoute<RouteProp<RouteParams, 'order-placed-screen'>>().params ?? {};
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const order = useAppSelector(selectShownOrder);
  const activeOrderId = useAppSelector((state) => state.orderState.activeOrderId);
  const isLoading = useAppSelector((state) => state.orderState.isLoadingNewOrderDetail);
  useOrderPolling({ isEnabled: !isPastOrderDetail });
  useBackButton();

  // `activeOrderId` is cleared if the server refuses to return the order.
  const hasOrder = order !== null || isLoading || activeOrderId !== null;
  // Only close this screen while it has the focus, because a screen above it can also clear `activeOrderId`.
  const mustClose = useIsFocused() && !hasOrder;
  useEffect(() => {
    if (mustClose) resetNavigationStack({ screenName: 'home' });
  }, [mustClose]);

  if (!order) {
    const tryAgain = () => dispatch(fetchPlacedOrderById(activeOrderId)).catch(() => {});
    return (
      <ScreenFrame isScrolling={false} header={<OrderTrackingHeader />} contentStyle={styles.loading}>
        {isLoading ? (
          <ActivityIndicator size="large" color={brandColor} />
        ) : (
          hasOrder && (
            <NotLoaded
              isPage
              message={label('order_not_loaded', 'Your order is with the restaurant. Its details could not be loaded.')}
              onTryAgain={tryAgain}
            />
          )
        )}
      </ScreenFrame>
    );
  }

  const tab = order.ordering_mode?.tab;
  const hasMap = !isPastOrderDetail && (tab === PICK_UP_MODE || tab === DELIVERY_MODE);
  return (
    <ScreenFrame header={<OrderTrackingHeader />} contentStyle={styles.content}>
      {hasMap && <OrderTrackingMap order={order} />}
      <OrderSections order={order} />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { paddingBottom: 60 },
  sections: { backgroundColor: appColors.cfff },
  items: { paddingTop: 15, paddingHorizontal: 15, paddingBottom: 8 },
});
