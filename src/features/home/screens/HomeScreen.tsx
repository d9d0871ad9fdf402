import { useIsFocused } from '@react-navigation/native';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { getTotalCartItemsCount } from '@/features/cart/rules/cartTotals';
import { useAddedBadgeTimer } from '@/features/menu/components/useAddedBadgeTimer';
import { useLoadWholeOutletList } from '@/features/outlets/components/useLoadWholeOutletList';
import { useAppSelector } from '@/store/hooks';
import { selectHasModes, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectImmersiveBanner } from '@/store/slices/offersBannersState';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { appColors } from '@/ui/tokens/colors';
import { HomeModeContent } from '../components/HomeModeContent';
import { HomeOutlet } from '../components/header/HomeOutlet';
import { HomeScreenLogoTitleHeader } from '../components/header/HomeScreenLogoTitleHeader';
import { TabView } from '../components/mode-tabs/TabView';
import { OutletMissing } from '../components/OutletMissing';
import { useCartCheck } from '../components/useCartCheck';
import { useHomeColour } from '../components/useHomeColour';
import { useHomePolls } from '../components/useHomePolls';
import { useAllowInAppMessages } from '../components/useAllowInAppMessages';
import { useIsHomeLoading } from '../components/useIsHomeLoading';
import { hasAnythingOff, useClosedFlags } from '../components/useClosedFlags';
import { useOrderingModeSwitch } from '../components/useOrderingModeSwitch';
import { useScrollBlend } from '../components/useScrollBlend';
import { homeHeaderColor } from '../rules/homeHeaderColor';
import { selectIsFindingOutlet } from '../selectors/selectIsFindingOutlet';
import { selectMustScanTable } from '../selectors/selectMustScanTable';

/** Used until the outlet's name and the ordering modes have been measured. */
const USUAL_TOP_HEIGHT = 133;

// Space at the end of the page, which the tabs and the cart's bar cover.
const TAB_BAR_SPACE = 150;
const CART_BAR_SPACE = 100;

export const HomeScreen = () => {
  const isLoading = useIsHomeLoading();
  const closedFlags = useClosedFlags();
  const isAnythingOff = hasAnythingOff(closedFlags);
  const { activeTabName, isSwitchingMode, onPressTab, onSlideEnd } = useOrderingModeSwitch(closedFlags, isLoading);
  const isContentLoading = isLoading || isSwitchingMode;
  const hasOutlet = useAppSelector((state) => Boolean(selectSelectedOutlet(state)) && !selectIsFindingOutlet(state));

  const immersiveColor = useAppSelector((state) => selectImmersiveBanner(state)?.immersive_color);
  const headerColor = homeHeaderColor({
    isLoading,
    // During a switch, the flags are still those of the previous mode.
    isAnythingOff: isAnythingOff && !isSwitchingMode,
    immersiveColor,
  });

  const scrollY = useSharedValue(0);
  const animatedBackgroundColor = useHomeColour(headerColor);
  const colours = { animatedBackgroundColor, scrollY };
  const background = useScrollBlend(colours);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));

  const page = useRef<ComponentRef<typeof Animated.ScrollView>>(null);
  const hasModes = useAppSelector(selectHasModes);
  const mustScanTable = useAppSelector(selectMustScanTable);
  const canScroll = hasModes && !mustScanTable && !isAnythingOff && !isContentLoading;
  const isFocused = useIsFocused();
  // Repeat this when the guest returns, because browsers don't scroll a page that is hidden.
  useEffect(() => {
    if (!canScroll) page.current?.scrollTo({ y: 0, animated: false });
  }, [canScroll, isFocused]);

  const hasItemsInCart = useAppSelector((state) => getTotalCartItemsCount({ cartItems: selectCartItems(state) }) > 0);
  const bottomSpace = hasItemsInCart ? TAB_BAR_SPACE + CART_BAR_SPACE : TAB_BAR_SPACE;
  /** Includes the outlet's name above the ordering modes. */
  const [tabViewHeight, setTabViewHeight] = useState(USUAL_TOP_HEIGHT);

  useHomePolls();
  useAllowInAppMessages();
  useLoadWholeOutletList();
  useCartCheck();
  useAddedBadgeTimer();

  return (
    <Animated.View style={[styles.screen, background]}>
      <ScreenFrame edges={['top']} isScrolling={false} backgroundColor={appColors.ctransparent}>
        <Animated.ScrollView
          ref={page}
          stickyHeaderIndices={[1]}
          scrollEnabled={canScroll}
          onScroll={onScroll}
          scrollEventThrottle={16}
          bounces={false}
          overScrollMode="never"
          showsVerticalScrollIndicator={false}
          style={styles.page}
          contentContainerStyle={{ paddingBottom: isContentLoading ? 0 : bottomSpace }}
        >
          <HomeScreenLogoTitleHeader headerColor={headerColor} {...colours} />
          {/* Has to be a plain view, because animated styles don't work on sticky headers on phones. */}
          <View style={styles.top} onLayout={({ nativeEvent }) => setTabViewHeight(nativeEvent.layout.height)}>
            <Animated.View style={[styles.headerContent, background]}>
              <HomeOutlet />
              <TabView activeTabName={activeTabName} onPressTab={onPressTab} onSlideEnd={onSlideEnd} />
            </Animated.View>
          </View>
          {hasOutlet || isLoading ? (
            <HomeModeContent isLoading={isContentLoading} tabViewHeight={tabViewHeight} closedFlags={closedFlags} />
          ) : (
            <OutletMissing />
          )}
        </Animated.ScrollView>
      </ScreenFrame>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { backgroundColor: appColors.cFCFAF6 },
  top: { zIndex: 9 },
  // Space between the status bar and the outlet's name while the header is sticky.
  headerContent: { paddingTop: 8 },
});
