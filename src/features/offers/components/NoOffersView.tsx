import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { NoOffers, NoVouchers } from '@/ui/illustrations/illustrations';
import { EmptyStateView } from '@/ui/items/EmptyStateView';
import { appColors } from '@/ui/tokens/colors';

const PICTURE_WIDTH = 150;

export const NoOffersView = () => {
  const label = useLabel();
  return (
    <EmptyStateView
      icon={<NoOffers color={useAppSelector(selectBrandColor)} width={PICTURE_WIDTH} />}
      title={label('no_offers', 'no offers')}
      description={label('no_offers_desc', 'no_offers_desc')}
    />
  );
};

export const NoVouchersView = () => {
  const label = useLabel();
  return (
    <EmptyStateView
      icon={<NoVouchers color={useAppSelector(selectBrandColor)} width={PICTURE_WIDTH} />}
      title={label('no_vouchers', 'no vouchers')}
      description={label('no_voucher_desc', 'No Voucher Description')}
      style={{ backgroundColor: appColors.cF7F9FC }}
    />
  );
};
