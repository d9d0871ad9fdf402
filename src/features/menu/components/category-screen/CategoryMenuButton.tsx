import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTotalCartItemsCount } from '@/features/cart/rules/cartTotals';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectSecondaryColor } from '@/store/slices/applicationState';
import { selectApplicableOffers } from '@/store/slices/offerState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions, IS_HAS_HEIGHT_GREATER } from '@/ui/tokens/dimensions';
import { MenuSvg } from '../menuIcons';
import { CategoryCartBar } from './CategoryCartBar';
import { CategoryJumpSheet } from './CategoryJumpSheet';

const EDGE = 15;
/** Where the button stands above the cart bar, and above the strip of offers on that. */
const ABOVE_BAR = 89;
const ABOVE_OFFERS = 140;
const roomBelow = IS_HAS_HEIGHT_GREATER ? 24 : 5;

const MenuButtonLabel = () => {
  const label = useLabel();
  const backgroundColor = useAppSelector(selectSecondaryColor);
  return (
    <View style={[styles.face, { backgroundColor }]}>
      <MenuSvg fill={appColors.cfff} />
      <AppText
        type="bold"
        size={13}
        uppercase
        color={appColors.cfff}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={styles.words}
      >
        {label('menu')}
      </AppText>
    </View>
  );
};

const useBottom = (hasItems: boolean) => {
  const hasOffers = useAppSelector(
    (state) => Boolean(state.applicationState.isEnableOfferSuggestion) && selectApplicableOffers(state).length > 0,
  );
  const isReachable = useAppSelector((state) => state.applicationState.isInternetReachable);
  const bottom = !hasItems ? EDGE : hasOffers ? ABOVE_OFFERS : ABOVE_BAR;
  return bottom + roomBelow + (isReachable ? 0 : 36);
};

/** What floats over the dishes: the way to the other categories and, once something is in it, the cart. */
export const CategoryMenuButton = () => {
  const hasItems = useAppSelector((state) => getTotalCartItemsCount(state.cartState) > 0);
  const isLoading = useAppSelector((state) => state.categoriesState.isLoadingCategoryDetail);
  const [showMenuModal, setShowMenuModal] = useState(false);
  /** Most guests never ask for the sheet: its list is drawn for those who do. */
  const [wasAskedFor, setWasAskedFor] = useState(false);
  const bottom = useBottom(hasItems);
  if (isLoading) return null;

  const onPressMenu = () => {
    setWasAskedFor(true);
    setShowMenuModal(!showMenuModal);
  };

  return (
    <>
      <View style={[styles.button, { bottom }]}>
        <AppTouchable isDimming aria-expanded={showMenuModal} onPress={onPressMenu}>
          <MenuButtonLabel />
        </AppTouchable>
      </View>
      {hasItems && (
        <View style={styles.cart}>
          <CategoryCartBar />
        </View>
      )}
      {wasAskedFor && (
        <CategoryJumpSheet isOpen={showMenuModal} bottom={bottom} onClose={() => setShowMenuModal(false)} />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  button: { position: 'absolute', right: EDGE, zIndex: 3 },
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: 100,
    height: 40,
    paddingHorizontal: 10,
    borderRadius: 20,
    boxShadow: '0 3px 12px rgba(0, 0, 0, 0.3)',
  },
  words: { flexShrink: 1 },
  cart: {
    position: 'absolute',
    left: (dimensions.fullWidth - (dimensions.fullWidth - 2 * EDGE)) / 2,
    bottom: EDGE + (IS_HAS_HEIGHT_GREATER ? 15 : 0),
    zIndex: 3,
  },
});
