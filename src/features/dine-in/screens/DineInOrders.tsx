import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, RefreshControl, StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useAppSelector } from '@/store/hooks';
import { selectTableDetail } from '@/store/slices/applicationState';
import { selectDineInOrders } from '@/store/slices/orderState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { loader } from '@/ui/loaders/loader';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { DineInBillSummary } from '../components/table-orders/DineInBillSummary';
import { DineInOrderCard } from '../components/table-orders/DineInOrderCard';
import { FooterButton } from '../components/table-orders/FooterButton';
import { useTableOrders } from '../components/table-orders/useTableOrders';

const width = dimensions.fullWidth;
const PADDING = 16;
const GAP = 8;
// The bill's two columns have a ratio of 1 to 1.6.
const leftWidth = (width - 2 * PADDING - GAP) / 2.6;
const rightWidth = 1.6 * leftWidth;
const DineInOrdersLoader = loader(width, 420, [
  { x: PADDING, y: 12, width: leftWidth, height: 56, radius: 10 },
  { x: PADDING, y: 82, width: leftWidth, height: 56, radius: 10 },
  { x: PADDING + leftWidth + GAP, y: 12, width: rightWidth, height: 127, radius: 10 },
  { x: 0, y: 152, width, height: 14, radius: 0 },
  { x: PADDING, y: 182, width: width - 2 * PADDING, height: dimensions.fullHeight * 0.2, radius: 12 },
]);

/** Shows the bill and all orders of the guest's table. */
export const DineInOrders = () => {
  const navigation = useNavigation();
  const label = useLabel();
  const table = useAppSelector(selectTableDetail);
  const orders = useAppSelector(selectDineInOrders);
  const { isLoading, refresh } = useTableOrders();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const isShown = !isLoading && orders.length > 0;

  const reload = () => {
    setIsRefreshing(true);
    void refresh().finally(() => setIsRefreshing(false));
  };
  const title = [label('order_for_table', 'Orders for table'), table?.internal_name].filter(Boolean).join(' ');
  return (
    <ScreenFrame
      isScrolling={false}
      backgroundColor={appColors.cf9f9f9}
      header={<DrawerScreensHeader title={title} onBack={() => navigation.navigate('home')} />}
      footer={isShown && <FooterButton />}
    >
      {isShown ? (
        <>
          <DineInBillSummary />
          <FlatList
            data={orders}
            keyExtractor={({ order_id }) => String(order_id)}
            renderItem={({ item }) => <DineInOrderCard order={item} />}
            refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={reload} />}
            contentContainerStyle={styles.list}
          />
        </>
      ) : isLoading || isRefreshing ? (
        <DineInOrdersLoader />
      ) : (
        // Don't show the old bill instead, because the guest could pay an outdated amount.
        <NotLoaded isPage onTryAgain={reload} />
      )}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({ list: { paddingTop: 16 } });
