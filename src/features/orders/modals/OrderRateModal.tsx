import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DELIVERY_MODE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { isSameId } from '@/constants/serverValues';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { sendFeedBack } from '../actions/sendFeedBack';
import { FoodIcon, OnTheWayIcon } from '../components/orderIcons';
import { notRated, RatingGroupView } from '../components/rating/RatingGroupView';
import { getOrderItemsText } from '../rules/getOrderItemsText';
import { currencyOf } from '../selectors/currencyOf';

/** The drag handle above the title. */
const GRIP_HEIGHT = 20;
/** The title's distance from the top of the screen. */
const titleTop = dimensions.fullHeight >= 800 ? 55 : 25;

const TitleBar = ({ isReady, onSubmit }: { isReady: boolean; onSubmit: () => void }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isSending = useAppSelector((state) => state.orderState.isSubmittingFeedBack);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.titleBar, { paddingTop: Math.max(5, titleTop - GRIP_HEIGHT - top) }]}>
      <AppText role="heading" aria-level={1} type="engsemibold" size={18} style={styles.title}>
        {label('give_your_rating', 'Give your Rating')}
      </AppText>
      <AppTouchable
        aria-label={label('save')}
        disabled={!isReady}
        isBusy={isSending}
        hitSlop={{ top: 12, bottom: 12 }}
        onPress={onSubmit}
        style={[styles.save, { backgroundColor: brandColor, opacity: isReady && !isSending ? 1 : 0.2 }]}
      >
        {isSending ? (
          <ActivityIndicator size={17} color={appColors.cfff} />
        ) : (
          <AppText color={appColors.cfff}>{label('save')}</AppText>
        )}
      </AppTouchable>
    </View>
  );
};

const OrderOutletView = ({ order }: { order: OrderRecord }) => {
  const { outlet, net_total } = order;
  const symbol = useAppSelector(currencyOf(order));
  return (
    <View style={styles.outlet}>
      <View style={styles.title}>
        <AppText size={16} numberOfLines={1}>
          {outlet?.name}
        </AppText>
        <AppText color={appColors.c7c7f8b}>{outlet?.outlet_address?.city}</AppText>
      </View>
      {!!net_total && <AppText isNumericValue>{`${symbol}${net_total}`}</AppText>}
    </View>
  );
};

const OrderItemsView = ({ order }: { order: OrderRecord }) => {
  const label = useLabel();
  const dishes = order.cart?.cart_items?.map(getOrderItemsText).join('');
  return (
    <View style={styles.items}>
      <AppText uppercase color={appColors.cgray}>
        {label('items', 'items')}
      </AppText>
      <AppText numberOfLines={3} lineHeight={20} style={styles.itemsText}>
        {/* Non-breaking spaces keep each quantity on the same line as its dish. */}
        {dishes?.replace(/(\d) X /g, '$1\u00a0X\u00a0')}
      </AppText>
    </View>
  );
};

/** Asks the guest to rate the food and, if the order was a delivery, the delivery too. */
export const OrderRateModal = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const order = useAppSelector((state) => state.orderState.orderWillBeRated);
  const isDelivery = useAppSelector((state) => state.orderState.orderingModeOfOrderIdToRate === DELIVERY_MODE);
  const isChoosingAddress = useAppSelector((state) => state.uiModalsState.isVisibleDeliveryAddressListModal);
  const [food, setFood] = useState(notRated);
  const [delivery, setDelivery] = useState(notRated);
  /** The order that the stars and comments are for. */
  const [inputOrderId, setInputOrderId] = useState(order?.order_id);
  const { top: paddingTop } = useSafeAreaInsets();
  // Keep the input until the guest rates another order, because opening a push message closes the sheet.
  if (order && !isSameId(order.order_id, inputOrderId)) {
    setInputOrderId(order.order_id);
    setFood(notRated);
    setDelivery(notRated);
  }

  const onSubmit = () => {
    const { stars: delivery_star, comment: delivery_comment } = isDelivery ? delivery : notRated;
    void dispatch(sendFeedBack({ comment: food.comment, star: food.stars, delivery_comment, delivery_star }));
  };
  const isReady = food.stars > 0 && (!isDelivery || delivery.stars > 0);
  return (
    <BottomSheet
      isVisible={isVisible && !isChoosingAddress && order !== null}
      onClose={onClose}
      isSwipeable
      label={label('give_your_rating', 'Give your Rating')}
      height="100%"
      maxHeight="100%"
      style={[styles.layer, { paddingTop }]}
      header={<TitleBar isReady={isReady} onSubmit={onSubmit} />}
      contentStyle={styles.content}
    >
      {order && (
        <>
          <OrderOutletView order={order} />
          <OrderItemsView order={order} />
        </>
      )}
      <RatingGroupView Icon={FoodIcon} rateName={label('rate_food')} rating={food} onChange={setFood} />
      {isDelivery && (
        <RatingGroupView
          Icon={OnTheWayIcon}
          rateName={label('rate_delivery')}
          rating={delivery}
          onChange={setDelivery}
        />
      )}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  layer: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  titleBar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    marginHorizontal: 15,
    paddingBottom: 15,
    borderBottomWidth: 1,
    borderBottomColor: appColors.cdedede,
  },
  title: { flex: 1 },
  save: { width: 70, height: 26, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  content: { paddingBottom: 30 },
  outlet: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 15, paddingHorizontal: 15 },
  items: { gap: 4, marginTop: 10, paddingHorizontal: 15 },
  itemsText: { lineHeight: 20 },
});
