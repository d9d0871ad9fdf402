import { StyleSheet, View } from 'react-native';
import type { CartItems } from '@/constants/records/cart';
import { selectIsCartPriced } from '@/features/cart/selectors/cartSync';
import { ApplyDiscountView } from '@/features/offers/components/ApplyDiscountView';
import { CartAppliedOffersView } from '@/features/offers/components/CartAppliedOffersView';
import { ApplyCashbackView } from '@/features/rewards/components/ApplyCashbackView';
import { CashbackAppliedView } from '@/features/rewards/components/CashbackAppliedView';
import { CashbackEarnBanner } from '@/features/rewards/components/CashbackEarnBanner';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectCartOffers } from '@/store/slices/cartState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { PressGuard } from '@/ui/layout/PressGuard';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { BillDetails } from './bill/BillDetails';
import { CartItemsList } from './lines/CartItemsList';
import { SpecialInstructionsInput } from './SpecialInstructionsInput';
import { YouMayLikeList } from './YouMayLikeList';

const CancellationPolicy = () => {
  const label = useLabel();
  const policy = label('odernote');
  return (
    <View style={styles.policy}>
      <AppText role="heading" aria-level={2} size={16} type="bold" color={appColors.crgba087}>
        {label('cancellation_policy', 'Cancellation policy')}
      </AppText>
      <AppText lineHeight={20} style={[styles.policyText, { opacity: 0.8 }]}>
        {policy}
      </AppText>
      <AppText lineHeight={20} style={[styles.policyText, { opacity: 0.5 }]}>
        {label('note') || `Note:${policy}`}
      </AppText>
    </View>
  );
};

/** Everything on the cart screen between its header and its footer. */
export const CartContent = ({ items }: { items: CartItems }) => {
  const isPriced = useAppSelector(selectIsCartPriced);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const offers = useAppSelector(selectCartOffers);
  return (
    <>
      <SectionSeparator separatorHeight={12} />
      <CartItemsList items={items} />
      <SpecialInstructionsInput />
      <YouMayLikeList />
      <SectionSeparator separatorHeight={12} />
      <PressGuard keys={offers.map(({ offer_id }) => String(offer_id))}>
        <CartAppliedOffersView />
        {isPriced && <CashbackAppliedView />}
      </PressGuard>
      {(isPriced || !isLoggedIn) && <ApplyCashbackView />}
      <ApplyDiscountView />
      {isPriced && <CashbackEarnBanner />}
      <BillDetails />
      <SectionSeparator separatorHeight={12} />
      <CancellationPolicy />
    </>
  );
};

const styles = StyleSheet.create({
  policy: { gap: 8, padding: 15, paddingBottom: 60 },
  policyText: { lineHeight: 20 },
});
