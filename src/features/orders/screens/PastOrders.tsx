import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { OrderRecord } from '@/constants/records/order';
import { ListNotLoaded } from '@/features/location/components/ListNotLoaded';
import { NothingLoaded } from '@/info/components/NothingLoaded';
import { useLabel } from '@/shell/label';
import { useReloadOnReconnect } from '@/shell/sharedRefs';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { resetOrdersFetchPageNumber } from '@/store/setters/orders';
import { selectBrandColor } from '@/store/slices/applicationState';
import { NoOrders } from '@/ui/illustrations/illustrations';
import { EmptyStateView } from '@/ui/items/EmptyStateView';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { dimensions } from '@/ui/tokens/dimensions';
import { fetchPastOrders } from '../actions/fetchPastOrders';
import { MyOrderHistoryLoader } from '../components/past-orders/MyOrderHistoryLoader';
import { PastOrderCard } from '../components/past-orders/PastOrderCard';

const renderOrder = ({ item }: ListRenderItemInfo<OrderRecord>) => (
  <PastOrderCard key={item.order_id} orderItem={item} />
);
const keyOf = ({ order_id }: OrderRecord) => String(order_id);

const NoOrdersYet = () => {
  const label = useLabel();
  return (
    <EmptyStateView
      icon={<NoOrders color={useAppSelector(selectBrandColor)} />}
      title={label('no_orders')}
      description={label('no_orders_desc')}
      style={styles.empty}
    />
  );
};

/** What stands below the last order: more of them are coming, or did not come. */
const ListEnd = ({ isFailed, onTryAgain }: { isFailed: boolean; onTryAgain: () => void }) => {
  const brandColor = useAppSelector(selectBrandColor);
  const isLoading = useAppSelector((state) => state.orderState.isPaginatedOrdersLoading);
  return (
    <View style={styles.end}>
      {isLoading ? <ActivityIndicator color={brandColor} /> : isFailed && <ListNotLoaded onTryAgain={onTryAgain} />}
    </View>
  );
};

const usePastOrders = () => {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(true);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [isFailed, setIsFailed] = useState(false);

  const loadMore = async () => setIsFailed(!(await dispatch(fetchPastOrders())));
  const fetchOrders = async () => {
    dispatch(resetOrdersFetchPageNumber());
    await loadMore();
  };
  const load = async () => {
    setIsLoading(true);
    await fetchOrders();
    setIsLoading(false);
  };
  const refresh = async () => {
    setIsRefreshing(true);
    await fetchOrders();
    setIsRefreshing(false);
  };
  useReloadOnReconnect(load);
  return { isLoading, isRefreshing, isFailed, load, loadMore, refresh };
};

/** Everything that the guest has ordered, the newest first. */
export const PastOrders = () => {
  const label = useLabel();
  const goBack = useGoBack();
  const orders = useAppSelector((state) => state.orderState.ordersList);
  const { isLoading, isRefreshing, isFailed, load, loadMore, refresh } = usePastOrders();

  const renderList = () => {
    if (isLoading) return <MyOrderHistoryLoader />;
    // Without an answer nobody knows whether there are none.
    if (isFailed && !orders.length) return <NothingLoaded onTryAgain={() => void load()} />;
    return (
      <FlashList
        data={orders}
        keyExtractor={keyOf}
        renderItem={renderOrder}
        onEndReached={() => void loadMore()}
        onEndReachedThreshold={0.1}
        refreshing={isRefreshing}
        onRefresh={() => void refresh()}
        scrollEnabled={orders.length > 0}
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={NoOrdersYet}
        ListFooterComponent={<ListEnd isFailed={isFailed} onTryAgain={() => void loadMore()} />}
      />
    );
  };
  return (
    <ScreenFrame
      isScrolling={false}
      header={<DrawerScreensHeader title={label('past_order')} onBack={goBack} />}
      contentStyle={styles.list}
    >
      {renderList()}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  end: { minHeight: 50, justifyContent: 'center', paddingVertical: 15, paddingHorizontal: 15 },
  empty: { minHeight: dimensions.fullHeight * 0.7, marginTop: -dimensions.fullHeight * 0.1 },
});
