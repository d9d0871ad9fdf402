import { StyleSheet, View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import { getTotalCartItemsCount } from '@/features/cart/rules/cartTotals';
import { capitalizeFirstLetter } from '@/features/outlets/rules/capitalizeFirstLetter';
import { useLabel } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectIsClubMember } from '@/store/slices/userState';
import { ProSvg3 } from '@/ui/icons/brandIcons';
import { ForwardArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { useFloatingHeight, type ViewRef } from '@/ui/layout/KeepUncovered';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { memberSaving } from '../rules/memberSaving';

const onPressViewCart = () => navigationRef.navigate('cart-detail');

const BAR_HEIGHT = 51;
const SAVING_HEIGHT = 28;
const ROOM_BELOW = 15;

interface HomeScreenCartProps {
  /** The strip that contains this bar. It mustn't grow over a control that was just pressed. */
  strip: ViewRef;
}

/** A summary of the cart above the tab bar of the home screen. Pressing it opens the cart. */
export const HomeScreenCart = ({ strip }: HomeScreenCartProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const count = useAppSelector((state) => getTotalCartItemsCount({ cartItems: selectCartItems(state) }));
  const saved = useAppSelector((state) => (selectIsClubMember(state) ? memberSaving(selectCartItems(state)) : 0));
  const isLoadingOutlet = useAppSelector((state) => state.applicationState.isLoadingNearestOutLet);
  const fullHeight = BAR_HEIGHT + ROOM_BELOW + (saved > 0 ? SAVING_HEIGHT : 0);
  const height = useFloatingHeight(strip, count === 0 || isLoadingOutlet ? 0 : fullHeight);
  if (height === 0) return null;
  // The bar may still be lower, because it waits before it grows over a control that was just pressed.
  const hasRoomForSaving = height === fullHeight;

  return (
    <AppTouchable hitSlop={0} onPress={onPressViewCart} style={styles.strip}>
      {saved > 0 && hasRoomForSaving && (
        <View style={[styles.saving, { backgroundColor: getBrandColorWithOpacity(0.9, brandColor) }]}>
          <ProSvg3 />
          <AppText size={12} color={appColors.cfff}>
            {` ${capitalizeFirstLetter(label('you_saved', 'You saved'))} ${symbol}${numberFixed(saved)}`}
          </AppText>
        </View>
      )}
      <View style={[styles.bar, { backgroundColor: brandColor }]}>
        <AppText size={16} type="engsemibold" numberOfLines={1} color={appColors.cfff} style={styles.count}>
          {`${count} ${label('Item_added', 'Item added')}`}
        </AppText>
        <AppText size={16} type="engsemibold" numberOfLines={1} color={appColors.cfff} style={styles.words}>
          {label('view_cart', 'View Cart')}
        </AppText>
        <ForwardArrowSvg fill={appColors.cfff} width={7.4} height={12} />
      </View>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  strip: {
    marginBottom: ROOM_BELOW,
    borderRadius: 8,
    borderCurve: 'continuous',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)',
    overflow: 'hidden',
  },
  saving: { flexDirection: 'row', alignItems: 'center', height: SAVING_HEIGHT, paddingHorizontal: 15 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, height: BAR_HEIGHT, paddingHorizontal: 15 },
  count: { flex: 1, textTransform: 'capitalize' },
  words: { textTransform: 'capitalize' },
});
