import type { ListRenderItemInfo } from '@shopify/flash-list';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { CustomerBillPayment } from '@/constants/records/table';
import { MyOrderHistoryLoader } from '@/features/orders/components/past-orders/MyOrderHistoryLoader';
import { PagedList } from '@/shell/PagedList';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { NoBillPayments } from '@/ui/illustrations/illustrations';
import { EmptyStateView } from '@/ui/items/EmptyStateView';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { dimensions } from '@/ui/tokens/dimensions';
import { fetchPastBillPayments } from '../actions/fetchPastBillPayments';
import { PastBillPaymentCard } from '../components/receipt/PastBillPaymentCard';

const renderPayment = ({ item }: ListRenderItemInfo<CustomerBillPayment>) => <PastBillPaymentCard payment={item} />;
const keyOf = ({ id }: CustomerBillPayment) => String(id);

export const PastBillPaymentsScreen = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const goBack = useGoBack();
  const brandColor = useAppSelector(selectBrandColor);
  const payments = useAppSelector((state) => state.applicationState.pastBillPayments);
  const isFetching = useAppSelector((state) => state.applicationState.isFetchingPastBillPayments);
  const lastPage = useRef(1);

  const load = async (page: number) => {
    const isLoaded = await dispatch(fetchPastBillPayments({ ordersPageNumberToBeFetched: page }));
    if (isLoaded) lastPage.current = page;
    return isLoaded;
  };
  const loadNextPage = async () => {
    // A page that is still loading hasn't failed.
    if (isFetching) return true;
    return load(lastPage.current + 1);
  };
  return (
    <ScreenFrame
      isScrolling={false}
      header={<DrawerScreensHeader title={label('past_bill_payment', 'past_bill_payment')} onBack={goBack} />}
      contentStyle={styles.list}
    >
      <PagedList
        items={payments}
        keyOf={keyOf}
        renderItem={renderPayment}
        loadFirstPage={() => load(1)}
        loadNextPage={loadNextPage}
        isLoadingNextPage={isFetching}
        skeleton={<MyOrderHistoryLoader />}
        empty={
          <EmptyStateView
            icon={<NoBillPayments color={brandColor} />}
            title={label('no_bill_payments', 'no_bill_payments')}
            description={label('no_bill_payment_desc', 'no_bill_payment_desc')}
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
