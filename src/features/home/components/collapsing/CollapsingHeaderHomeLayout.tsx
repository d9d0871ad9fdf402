import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { DINE_IN_MODE, SELF_SERVE } from '@/constants/appConstants';
import { useAppSelector } from '@/store/hooks';
import { selectHasModes, selectSelectedOrderingMode, selectTableDetail } from '@/store/slices/applicationState';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { CategoryLoader } from '@/ui/loaders/loaders';
import { appColors } from '@/ui/tokens/colors';
import { DECELERATION_RATE } from '@/ui/tokens/dimensions';
import { ComingSoonView } from '../ComingSoonView';
import { TabView } from '../mode-tabs/TabView';
import { useClosedFlags } from '../useClosedFlags';
import { useIsHomeLoading } from '../useIsHomeLoading';
import { useOrderingModeSwitch } from '../useOrderingModeSwitch';
import { CollapsibleAppIconView } from './CollapsibleAppIconView';
import { TabContent } from './TabContent';
import { useLogoRowHeight } from './useLogoRowHeight';

/** Used until the ordering-mode tabs have been measured. */
const USUAL_TABS_HEIGHT = 133;

/** Handles scrolling. Returns the header's animated styles: `slide` hides the logo, and `shade` shows the shadow. */
const useCollapsingHeader = (rowHeight: number, isSwitchingMode: boolean) => {
  const page = useRef<ComponentRef<typeof Animated.ScrollView>>(null);
  const translationY = useSharedValue(0);
  const shadowOffset = useSharedValue(0);
  /** True while the guest switches to another ordering mode. The page then scrolls by itself, without a shadow. */
  const isShadowHeld = useSharedValue(false);
  const onScroll = useAnimatedScrollHandler({
    onBeginDrag: () => isShadowHeld.set(false),
    onScroll: ({ contentOffset }) => {
      translationY.set(contentOffset.y);
      if (!isShadowHeld.get()) shadowOffset.set(contentOffset.y);
    },
  });
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: interpolate(translationY.get(), [0, rowHeight], [0, -rowHeight], Extrapolation.CLAMP) }],
  }));
  const shade = useAnimatedStyle(() => ({
    opacity: interpolate(shadowOffset.get(), [0, rowHeight], [0, 1], Extrapolation.CLAMP),
  }));

  useEffect(() => {
    if (!isSwitchingMode) return isShadowHeld.set(false);
    isShadowHeld.set(true);
    shadowOffset.set(0);
    page.current?.scrollTo({ y: translationY.get() > rowHeight ? rowHeight : 0, animated: false });
  }, [isSwitchingMode, rowHeight, isShadowHeld, shadowOffset, translationY]);

  return { page, onScroll, slide, shade };
};

/**
 * Another version of home, which only developers can open. When the page scrolls, the logo slides away, but the
 * ordering modes stay at the top.
 */
export const CollapsingHeaderHomeLayout = () => {
  const isLoading = useIsHomeLoading();
  const closedFlags = useClosedFlags();
  const { activeTabName, isSwitchingMode, onPressTab, onSlideEnd } = useOrderingModeSwitch(closedFlags, isLoading);
  const isWaiting = isLoading || isSwitchingMode;
  const hasModes = useAppSelector(selectHasModes);
  const mode = useAppSelector(selectSelectedOrderingMode);
  const tableDetail = useAppSelector(selectTableDetail);
  const mayScroll = mode?.key !== DINE_IN_MODE || mode.restaurantOrderingMode === SELF_SERVE || Boolean(tableDetail);
  const [tabViewHeight, setTabViewHeight] = useState(USUAL_TABS_HEIGHT);

  const rowHeight = useLogoRowHeight();
  const { page, onScroll, slide, shade } = useCollapsingHeader(rowHeight, isSwitchingMode);

  return (
    <ScreenFrame edges={['top']} isScrolling={false}>
      <Animated.View style={[styles.logo, { height: rowHeight }, slide]}>
        <CollapsibleAppIconView />
      </Animated.View>
      <View style={styles.body}>
        <Animated.View
          style={[styles.tabs, slide]}
          onLayout={({ nativeEvent }) => setTabViewHeight(nativeEvent.layout.height)}
        >
          <Animated.View style={[StyleSheet.absoluteFill, styles.shadow, shade]} />
          <TabView activeTabName={activeTabName} onPressTab={onPressTab} onSlideEnd={onSlideEnd} />
        </Animated.View>
        <Animated.ScrollView
          ref={page}
          onScroll={onScroll}
          scrollEventThrottle={1}
          scrollEnabled={mayScroll && hasModes}
          decelerationRate={DECELERATION_RATE}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <View style={{ height: tabViewHeight }} />
          {isWaiting && <CategoryLoader />}
          {!isWaiting && !hasModes && <ComingSoonView />}
          {!isWaiting && hasModes && <TabContent data={mode} tabViewHeight={tabViewHeight} tableDetail={tableDetail} />}
        </Animated.ScrollView>
      </View>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  logo: { zIndex: 2, backgroundColor: appColors.cfff },
  body: { flex: 1 },
  tabs: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    paddingTop: 8,
    paddingBottom: 3,
    backgroundColor: appColors.cfff,
  },
  shadow: { backgroundColor: appColors.cfff, boxShadow: '0 4px 6px rgba(128, 128, 128, 0.5)', pointerEvents: 'none' },
  content: { paddingBottom: 120 },
});
