import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Carousel, type CarouselRef } from 'react-native-reanimated-carousel';
import { FINE_DINE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedOrderingMode, selectTableDetail } from '@/store/slices/applicationState';
import { selectActiveOrders } from '@/store/slices/orderState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import { BannerDots } from '@/ui/items/BannerDots';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { isOrderDelivered } from '../../rules/orderStatus';
import { ribbonOrders } from '../../rules/ribbonOrders';
import { OrderRatingRibbon } from './OrderRatingRibbon';
import { OrderStatusRibbon } from './OrderStatusRibbon';
import { DineInOrdersRibbon, LoginToViewOrdersRibbon } from './TableRibbons';

/** The live orders, and last the one to rate; at a table with a bill, first all that was ordered there. */
type RibbonItem = OrderRecord | { isOrderRateRibbon: true } | { isTableRibbon: true };

const TableRibbon = () => (useAppSelector(selectIsLoggedIn) ? <DineInOrdersRibbon /> : <LoginToViewOrdersRibbon />);

const drawRibbon = (item: RibbonItem) => {
  if ('isTableRibbon' in item) return <TableRibbon />;
  return 'isOrderRateRibbon' in item ? <OrderRatingRibbon /> : <OrderStatusRibbon key={item.order_id} order={item} />;
};

const RibbonCarousel = ({ items }: { items: RibbonItem[] }) => {
  const carousel = useRef<CarouselRef>(null);
  const [page, setPage] = useState(0);
  // When the last ribbon goes, the carousel shows the one before it, and doesn't say so.
  const lastPage = items.length - 1;
  if (page > lastPage) setPage(lastPage);
  return (
    <View>
      <Carousel
        ref={carousel}
        data={items}
        style={styles.carousel}
        loop
        animation={{ type: 'timing', duration: 1500 }}
        // Taps and the page's own scrolling pass through.
        onConfigurePanGesture={(gesture) => gesture.activeOffsetX([-10, 10])}
        onSnapToItem={setPage}
        renderItem={({ item }) => drawRibbon(item)}
      />
      <BannerDots
        count={items.length}
        page={page}
        onPress={(index) => {
          setPage(index);
          carousel.current?.scrollTo({ index, animated: true });
        }}
        style={styles.dots}
      />
    </View>
  );
};

const selectHasFineDineSession = (state: RootState) =>
  selectSelectedOrderingMode(state)?.restaurantOrderingMode === FINE_DINE &&
  Object.keys(selectTableDetail(state)?.current_session ?? {}).length > 0;

const useRibbonItems = (): RibbonItem[] => {
  const orders = useAppSelector(selectActiveOrders);
  const mode = useAppSelector(selectSelectedOrderingMode);
  const isAtTable = useAppSelector((state) => Boolean(selectTableDetail(state)));
  const hasSession = useAppSelector(selectHasFineDineSession);
  const toRate = useAppSelector((state) => state.orderState.orderWillBeRated);
  // That an order was cancelled is no news any more once nothing else is under way.
  const hasRating = toRate !== null && (orders.length > 0 || isOrderDelivered(toRate));
  const shown = ribbonOrders(orders, { mode, isAtTable });
  if (hasSession) return [{ isTableRibbon: true }, ...shown];
  return hasRating ? [...shown, { isOrderRateRibbon: true }] : shown;
};

/** What the guest has ordered: a table's orders all in one, others by themselves. */
export const OrderRibbons = () => {
  const items = useRibbonItems();
  const [first, second] = items;
  if (second) return <RibbonCarousel items={items} />;
  return first && <View style={styles.single}>{drawRibbon(first)}</View>;
};

const styles = StyleSheet.create({
  carousel: { width: dimensions.fullWidth, height: 49 },
  // Readable over whatever of the page lies behind.
  dots: {
    alignSelf: 'center',
    marginTop: 4,
    marginBottom: 8,
    padding: 4,
    borderRadius: 6,
    backgroundColor: appColors.crgba09,
  },
  single: { marginBottom: 12, pointerEvents: 'box-none' },
});
