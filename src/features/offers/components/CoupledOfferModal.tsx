import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { topCategoryIdOf } from '@/constants/topCategoryIdOf';
import { addToCart } from '@/features/cart/actions/addToCart';
import { forgetPairAndReopenCategory } from '@/features/menu/actions/forgetPairAndReopenCategory';
import { cartItemOf, pricedItem } from '@/features/menu/rules/pricedItem';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectLanguageId } from '@/store/slices/applicationState';
import type { PricedItem } from '@/store/slices/modals/itemModals';
import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { Plus } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { useAndroidBarColor } from '@/ui/layout/RootSafeAreaView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { freeItemKey } from '../rules/pairPrices';
import { CoupledOfferItemTile } from './CoupledOfferItemTile';

const SLIDE_MS = 300;
const SLIDE_DISTANCE = 300;

/**
 * Adds the pair as one cart entry, with the second dish as a child of the first. The server decides which dish is free.
 */
const onPressAddToCart = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const { coupled_item1: first, coupled_item2: second } = selectCoupledOfferItems(state) ?? {};
  if (!first || !second) return;
  const toCartItem = (dish: PricedItem) =>
    cartItemOf(pricedItem(dish, selectIsClubMember(state)), selectLanguageId(state));
  await dispatch(addToCart({ ...toCartItem(first), children: toCartItem(second) }));
  await dispatch(forgetPairAndReopenCategory());
};

/** Whether add-ons are included when comparing the prices of the two dishes. Depends on the first dish's category. */
const useIsAddonCounted = () =>
  useAppSelector((state) => {
    const categoryId = topCategoryIdOf(selectCoupledOfferItems(state)?.coupled_item1.category);
    return Number(state.applicationState.bogoWithViewCategoryIds[String(categoryId)]) === 1;
  });

/** Slides the sheet in and out. It stays mounted until it has slid out. */
const useSlideInAndOut = (isVisible: boolean) => {
  const [isMounted, setIsMounted] = useState(false);
  if (isVisible && !isMounted) setIsMounted(true);
  const progress = useSharedValue(0);
  const fading = useAnimatedStyle(() => ({ opacity: progress.get() }));
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateY: SLIDE_DISTANCE * (1 - progress.get()) }] }));
  useEffect(() => {
    progress.set(withTiming(isVisible ? 1 : 0, { duration: SLIDE_MS, easing: Easing.inOut(Easing.cubic) }));
    if (isVisible) return;
    const timer = setTimeout(() => setIsMounted(false), SLIDE_MS);
    return () => clearTimeout(timer);
  }, [isVisible, progress]);
  return { isMounted, fading, sliding };
};

/** Shows the pair of dishes that the guest is choosing. The menu stays usable until both are chosen. */
export const CoupledOfferModal = ({ isVisible }: { isVisible: boolean }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const pair = useAppSelector(selectCoupledOfferItems);
  const isBogo = useAppSelector((state) => state.uiModalsState.isBogoOfferApliedInCoupledModal);
  const isAddonCounted = useIsAddonCounted();
  const freeKey = freeItemKey(pair, { isBogo, isAddonCounted });
  const isComplete = Boolean(pair?.coupled_item2);
  useAndroidBarColor(styles.backdrop.backgroundColor, isVisible && isComplete);
  // The screen starts below the status bar, so the backdrop has to be extended upwards.
  const insets = useSafeAreaInsets();
  const { isMounted, fading, sliding } = useSlideInAndOut(isVisible);
  if (!isMounted) return null;

  return (
    <Animated.View style={[styles.layer, isComplete && [styles.backdrop, { top: -insets.top }], fading]}>
      <Animated.View
        role="dialog"
        aria-label={label('second_item_here', 'SECOND ITEM HERE')}
        style={[styles.card, { backgroundColor: brandColor }, sliding]}
      >
        <View style={styles.panel}>
          <CoupledOfferItemTile item={pair?.coupled_item1} isItemFree={freeKey === 'coupled_item1'} />
          <CoupledOfferItemTile item={pair?.coupled_item2} isItemFree={freeKey === 'coupled_item2'} />
        </View>
        <View style={styles.buttons}>
          <AppTouchable
            isDimming
            hitSlop={10}
            onPress={() => void dispatch(forgetPairAndReopenCategory())}
            style={styles.clear}
          >
            <AppText type="engsemibold" size={14} uppercase color={appColors.cfff}>
              {label('clear', 'clear')}
            </AppText>
          </AppTouchable>
          <AppTouchable
            isDimming
            hitSlop={5}
            disabled={!isComplete}
            aria-label={label('addButton', 'Add')}
            onPress={() => void dispatch(onPressAddToCart())}
            style={[styles.add, !isComplete && styles.disabled]}
          >
            <AppText
              type="engsemibold"
              size={12}
              uppercase
              color={brandColor}
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.3}
            >
              {label('addButton')}
            </AppText>
            <Plus width={14} heigh={14} fill={brandColor} />
          </AppTouchable>
        </View>
      </Animated.View>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 6, justifyContent: 'flex-end', padding: 15 },
  backdrop: { backgroundColor: appColors.crgba053 },
  card: { borderRadius: 12, borderCurve: 'continuous', boxShadow: '0 4px 16px rgba(0, 0, 0, 0.25)' },
  panel: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    margin: 1.5,
    paddingVertical: 12,
    borderTopLeftRadius: 10.5,
    borderTopRightRadius: 10.5,
    backgroundColor: appColors.crgba09,
  },
  buttons: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, paddingVertical: 10 },
  clear: { flex: 1, alignItems: 'center' },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    width: dimensions.fullWidth * 0.64,
    height: 35,
    borderRadius: 8,
    backgroundColor: appColors.cfff,
  },
  disabled: { opacity: 0.6 },
});
