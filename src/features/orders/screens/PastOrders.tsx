import type { ListRenderItemInfo } from '@shopify/flash-list';
import { StyleSheet } from 'react-native';
import type { OrderRecord } from '@/constants/records/order';
import { useLabel } from '@/shell/label';
import { PagedList } from '@/shell/PagedList';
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

/** Without the key, the list would reuse a card together with its loading state. */
const renderOrder = ({ item }: ListRenderItemInfo<OrderRecord>) => (
  <PastOrderCard key={item.order_id} orderItem={item} />
);
const keyOf = ({ order_id }: OrderRecord) => String(order_id);

export const PastOrders = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const goBack = useGoBack();
  const brandColor = useAppSelector(selectBrandColor);
  const orders = useAppSelector((state) => state.orderState.ordersList);
  const isLoadingNextPage = useAppSelector((state) => state.orderState.isPaginatedOrdersLoading);

  const loadNextPage = () => dispatch(fetchPastOrders());
  const loadFirstPage = () => {
    dispatch(resetOrdersFetchPageNumber());
    return loadNextPage();
  };
  return (
    <ScreenFrame
      isScrolling={false}
      header={<DrawerScreensHeader title={label('past_order')} onBack={goBack} />}
      contentStyle={styles.list}
    >
      <PagedList
        items={orders}
        keyOf={keyOf}
        renderItem={renderOrder}
        loadFirstPage={loadFirstPage}
        loadNextPage={loadNextPage}
        isLoadingNextPage={isLoadingNextPage}
        skeleton={<MyOrderHistoryLoader />}
        empty={
          <EmptyStateView
            icon={<NoOrders color={brandColor} />}
            title={label('no_orders')}
            description={label('no_orders_desc')}
            style={styles.empty}
          />
        }
      />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  empty: { minHeight: dimensions.fullHeight * 0.7, marginTop: -dimensions.fullHeight * 0.1 },
});
