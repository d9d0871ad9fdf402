import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import { getCartTotalAmount, getTotalCartItemsCount } from '@/features/cart/rules/cartTotals';
import { OfferSuggestionView } from '@/features/offers/components/OfferSuggestionView';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { ArrowSvg } from '../menuIcons';

export const CART_BAR_HEIGHT = 65;

/** Shows the number of dishes and their price, and opens the cart. Offers appear above this bar once there is room. */
export const CategoryCartBar = ({ hasRoomAbove }: { hasRoomAbove: boolean }) => {
  const navigation = useNavigation();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const hasSuggestions = useAppSelector((state) => Boolean(state.applicationState.isEnableOfferSuggestion));
  const count = useAppSelector((state) => getTotalCartItemsCount(state.cartState));
  const amount = useAppSelector((state) => getCartTotalAmount(state.cartState));
  const onPressCartSummary = () => navigation.navigate('cart-detail');

  return (
    <>
      {hasSuggestions && <OfferSuggestionView cartTotal={amount} hasRoom={hasRoomAbove} />}
      <AppTouchable isDimming hitSlop={0} onPress={onPressCartSummary}>
        <SmoothView
          squircleParams={{ cornerRadius: 14, cornerSmoothing: 1, fillColor: brandColor, strokeWidth: 0 }}
          style={[styles.bar, { width: dimensions.fullWidth - 30, height: CART_BAR_HEIGHT }]}
        >
          <View style={styles.sums} aria-live="polite">
            <AppText size={12} color={appColors.cfff}>
              {`${count} ${label('totalItems')}`}
            </AppText>
            <AppText size={18} type="engsemibold" isNumericValue color={appColors.cfff}>
              {`${symbol}${numberFixed(amount)}`}
              <AppText size={12} color={appColors.cfff}>
                {` ${label('plus_taxes')}`}
              </AppText>
            </AppText>
          </View>
          <AppText type="engsemibold" size={dimensions.fullWidth >= 375 ? 18 : 14} color={appColors.cfff}>
            {`${label('view_cart')} `}
          </AppText>
          <View>
            <ArrowSvg fill={appColors.cfff} />
          </View>
        </SmoothView>
      </AppTouchable>
    </>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 18,
    borderRadius: 14,
    boxShadow: '0 4px 14px rgba(0, 0, 0, 0.22)',
  },
  sums: { flex: 1, gap: 2 },
});
