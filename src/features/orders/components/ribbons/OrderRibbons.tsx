import { type ReactElement, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Carousel, type CarouselRef } from 'react-native-reanimated-carousel';
import { serverNow } from '@/platform/serverClock';
import { onEachMinute } from '@/shell/useNow';
import { useAppSelector } from '@/store/hooks';
import { selectActiveOrders } from '@/store/slices/orderState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { BannerDots } from '@/ui/items/BannerDots';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { shouldShowEndedOrder } from '../../rules/shouldShowEndedOrder';
import { selectHasTableBill } from '../../selectors/selectHasTableBill';
import { OrderRatingRibbon } from './OrderRatingRibbon';
import { OrderStatusRibbon } from './OrderStatusRibbon';
import { DineInOrdersRibbon, LoginToViewOrdersRibbon } from './TableRibbons';

const RibbonCarousel = ({ ribbons }: { ribbons: ReactElement[] }) => {
  const carousel = useRef<CarouselRef>(null);
  const [page, setPage] = useState(0);
  // If the last ribbon disappears, the carousel shows the one before it without calling `onSnapToItem`.
  const lastPage = ribbons.length - 1;
  if (page > lastPage) setPage(lastPage);
  return (
    <View>
      <Carousel
        ref={carousel}
        data={ribbons}
        style={styles.carousel}
        loop
        animation={{ type: 'timing', duration: 1500 }}
        // Reacts only to horizontal drags, so that taps and vertical scrolling still work.
        onConfigurePanGesture={(gesture) => gesture.activeOffsetX([-10, 10])}
        onSnapToItem={setPage}
        renderItem={({ item }) => item}
      />
      <BannerDots
        count={ribbons.length}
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

const minute = 60_000;
const serverMinute = () => Math.floor(serverNow() / minute) * minute;

const useEndedOrders = () => {
  const now = useSyncExternalStore(onEachMinute, serverMinute);
  return useAppSelector((state) => state.orderState.endedOrders).filter((order) => shouldShowEndedOrder(order, now));
};

/**
 * Shows the guest's orders from all ordering modes, even while the outlet is closed. The bar for their table comes
 * first, then live orders, then those that have ended.
 */
export const OrderRibbons = () => {
  const live = useAppSelector(selectActiveOrders);
  const ended = useEndedOrders();
  const hasBill = useAppSelector(selectHasTableBill);
  const TableRibbon = useAppSelector(selectIsLoggedIn) ? DineInOrdersRibbon : LoginToViewOrdersRibbon;
  const ribbons = [
    ...(hasBill ? [<TableRibbon key="table" />] : []),
    ...live.map((order) => <OrderStatusRibbon key={order.order_id} order={order} />),
    ...ended.map((order) => <OrderRatingRibbon key={order.order_id} order={order} />),
  ];
  if (ribbons.length > 1) return <RibbonCarousel ribbons={ribbons} />;
  return ribbons.length > 0 && <View style={styles.single}>{ribbons}</View>;
};

const styles = StyleSheet.create({
  carousel: { width: dimensions.fullWidth, height: 49 },
  // The background keeps the dots visible on top of the page.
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
