import { useEffect, useState } from 'react';
import { clearCheckOrderStatusState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { type OffersPage, OffersSubTabs } from '../components/OffersSubTabs';
import { StoreOffersList } from '../components/store-offers/StoreOffersList';
import { BuyVoucher } from '../components/vouchers/BuyVoucher';
import { PurchasedVoucher, type PurchasedVoucherProps } from '../components/vouchers/PurchasedVoucher';
import { useVoucherData } from '../components/vouchers/useVoucherData';

/** Shows the guest's own pass, or the one for sale if they have none. */
const VoucherView = (voucherLoad: PurchasedVoucherProps) => {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const hasPass = useAppSelector((state) => Boolean(state.offerState.voucherCustomerDetail?.membership));
  return isLoggedIn && hasPass ? <PurchasedVoucher {...voucherLoad} /> : <BuyVoucher />;
};

/** Shows the voucher pass and the outlet's offers, with tabs if there are both. */
export const Offers = () => {
  const dispatch = useAppDispatch();
  const hasVouchers = useAppSelector((state) => state.applicationState.isVisibleVouchers);
  const hasOffers = useAppSelector((state) => state.applicationState.isVisibleOffersTab);
  const [page, setPage] = useState<OffersPage>('VOUCHERS');
  // Clear the previous payment, so that the next one doesn't use its data.
  useEffect(() => {
    dispatch(clearPaymentState());
    dispatch(clearCheckOrderStatusState());
  }, [dispatch]);
  const voucherLoad = useVoucherData();

  const hasBoth = hasVouchers && hasOffers;
  const isOnVouchers = hasBoth ? page === 'VOUCHERS' : hasVouchers;
  return (
    <ScreenFrame
      isScrolling={false}
      edges={['top']}
      header={hasBoth && <OffersSubTabs page={page} onChange={setPage} />}
    >
      {isOnVouchers ? <VoucherView {...voucherLoad} /> : hasOffers && <StoreOffersList />}
    </ScreenFrame>
  );
};
