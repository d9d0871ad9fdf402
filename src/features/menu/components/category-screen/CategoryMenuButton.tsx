import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTotalCartItemsCount } from '@/features/cart/rules/cartTotals';
import { useLabel } from '@/shell/label';
import { useHasBeen } from '@/shell/useHasBeen';
import { useAppSelector } from '@/store/hooks';
import { selectSecondaryColor } from '@/store/slices/applicationState';
import { selectApplicableOffers } from '@/store/slices/offerState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { useFloatingHeight } from '@/ui/layout/KeepUncovered';
import { PressGuard } from '@/ui/layout/PressGuard';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { IS_HAS_HEIGHT_GREATER } from '@/ui/tokens/dimensions';
import { MenuSvg } from '../menuIcons';
import { CART_BAR_HEIGHT, CategoryCartBar } from './CategoryCartBar';
import { CategoryJumpSheet } from './CategoryJumpSheet';

const EDGE = 15;
const GAP = 9;
const OFFERS_HEIGHT = 51;
/** The button's distance from the bottom of the screen: alone, above the cart bar, or above the offers on top of it. */
const bottomAlone = EDGE + (IS_HAS_HEIGHT_GREATER ? 24 : 5);
const bottomAboveCart = bottomAlone + CART_BAR_HEIGHT + GAP;
const bottomAboveOffers = bottomAboveCart + OFFERS_HEIGHT;
const EXTRA_ROOM_OFFLINE = 36;

/** No margin at the top, where it could cover a dish's add control. */
const touchMargin = { left: 20, right: 20, bottom: 20 };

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

const useWantedBottom = (hasItems: boolean) => {
  const hasOffers = useAppSelector(
    (state) => Boolean(state.applicationState.isEnableOfferSuggestion) && selectApplicableOffers(state).length > 0,
  );
  const isReachable = useAppSelector((state) => state.applicationState.isInternetReachable);
  const bottomWithCart = hasOffers ? bottomAboveOffers : bottomAboveCart;
  return (hasItems ? bottomWithCart : bottomAlone) + (isReachable ? 0 : EXTRA_ROOM_OFFLINE);
};

/** Floats over the dishes: a button that lists the categories and, unless the cart is empty, the cart bar. */
export const CategoryMenuButton = () => {
  const hasItems = useAppSelector((state) => getTotalCartItemsCount(state.cartState) > 0);
  const isLoading = useAppSelector((state) => state.categoriesState.isLoadingCategoryDetail);
  const [showMenuModal, setShowMenuModal] = useState(false);
  // The sheet isn't rendered until the guest opens it for the first time.
  const wasOpened = useHasBeen(showMenuModal);
  const button = useRef<ComponentRef<typeof View>>(null);
  const wantedBottom = useWantedBottom(hasItems);
  // The button only moves up once it wouldn't cover a control that the guest is still pressing.
  const bottom = useFloatingHeight(button, wantedBottom);
  if (isLoading) return null;

  const hasRoomForCart = bottom >= bottomAboveCart;
  const hasRoomForOffers = bottom >= bottomAboveOffers;

  return (
    <>
      <View ref={button} style={[styles.button, { bottom }]}>
        {/* If the sheet is slow to open, the guest may press again, which must not close it. */}
        <PressGuard isOn={showMenuModal}>
          <AppTouchable
            isDimming
            aria-expanded={showMenuModal}
            hitSlop={touchMargin}
            onPress={() => setShowMenuModal(!showMenuModal)}
          >
            <MenuButtonLabel />
          </AppTouchable>
        </PressGuard>
      </View>
      {hasItems && hasRoomForCart && (
        <View style={styles.cart}>
          <CategoryCartBar hasRoomAbove={hasRoomForOffers} />
        </View>
      )}
      {wasOpened && (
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
    left: EDGE,
    bottom: EDGE + (IS_HAS_HEIGHT_GREATER ? 15 : 0),
    zIndex: 3,
  },
});
