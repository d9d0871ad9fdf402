import { StyleSheet, View } from 'react-native';
import { MENU_DISCOUNT } from '@/constants/appConstants';
import type { OutletOffer } from '@/constants/records/offer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { CartSectionLoader } from '@/features/rewards/components/CartSectionLoader';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCartOffers } from '@/store/slices/cartState';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';
import { RemoveIcon } from '@/ui/icons/billIcons';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { removeCartOffer } from '../actions/removeCartOffer';
import { firstLineOf } from '../rules/offerTexts';

const busyKeyOf = ({ offer_id }: OutletOffer) => `offer-${offer_id}`;

const onPressRemove =
  (offer: OutletOffer): AppThunk =>
  (dispatch) =>
    void dispatch(whileCartIsBusy(busyKeyOf(offer), () => dispatch(removeCartOffer(offer.offer_id))));

const AppliedOffer = ({ offer }: { offer: OutletOffer }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isApplying = useAppSelector((state) => state.cartState.isApplyingCartOffer);
  const isBusy = useAppSelector(selectBusyKey) === busyKeyOf(offer);
  const code = offer.coupon_code ?? '';
  return (
    <>
      <View style={styles.offer}>
        <View style={styles.title}>
          <AppText
            type="engsemibold"
            size={16}
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.6}
            color={appColors.c00a03e}
            style={styles.applied}
          >
            {label('coupon_applied')}
          </AppText>
          {!offer.auto_apply && (
            <AppTouchable
              isDimming
              disabled={isApplying}
              aria-label={`${label('remove', 'Remove')} ${code}`}
              onPress={() => dispatch(onPressRemove(offer))}
            >
              <RemoveIcon fill={appColors.c7c7f8b} />
            </AppTouchable>
          )}
        </View>
        <AppText type="engsemibold" size={16} numberOfLines={1} color={appColors.crgba087}>
          {code}
        </AppText>
        <AppText numberOfLines={3} color={appColors.c7c7f8b}>
          {firstLineOf(offer.description)}
        </AppText>
        {isBusy && <CartSectionLoader />}
      </View>
      <SectionSeparator separatorHeight={12} />
    </>
  );
};

/** Shows the cart's offers, except menu discounts. Guests can remove those that weren't applied automatically. */
export const CartAppliedOffersView = () =>
  useAppSelector(selectCartOffers)
    .filter(({ offer_type }) => offer_type !== MENU_DISCOUNT)
    .map((offer) => <AppliedOffer key={offer.offer_id} offer={offer} />);

const styles = StyleSheet.create({
  offer: { gap: 6, paddingVertical: 14, paddingHorizontal: 15, backgroundColor: appColors.crgba0160 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  applied: { flexShrink: 1 },
});
