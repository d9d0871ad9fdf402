import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { backButton } from '@/platform/backButton';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectIsLoadingCategoryList } from '@/store/slices/categoriesState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { PressGuard } from '@/ui/layout/PressGuard';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { MenuCategoryList, sheetWidth } from './MenuCategoryList';

const sheetHeight = dimensions.fullHeight * 0.5;
const GROW_MS = 300;

interface CategoryJumpSheetProps {
  isOpen: boolean;
  /** Distance from the bottom of the screen. */
  bottom: number;
  onClose: () => void;
}

/** Grows out of the menu button. Stays mounted while it is closed, so that its list keeps its scroll position. */
export const CategoryJumpSheet = ({ isOpen, bottom, onClose }: CategoryJumpSheetProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isLoading = useAppSelector(selectIsLoadingCategoryList);
  /** From 0 for closed to 1 for open. */
  const openness = useSharedValue(0);
  const growing = useAnimatedStyle(() => ({
    width: sheetWidth * openness.get(),
    height: sheetHeight * openness.get(),
  }));

  useEffect(() => {
    openness.set(withTiming(isOpen ? 1 : 0, { duration: GROW_MS }));
  }, [isOpen, openness]);

  const onBack = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return;
    return backButton.listen(() => {
      onBack();
      return true;
    });
  }, [isOpen]);

  return (
    // The sheet opens on top of the menu button. While it grows, ignore the second tap of a double tap on that button.
    <PressGuard
      isOn={isOpen}
      duration={GROW_MS}
      aria-hidden={!isOpen}
      style={[StyleSheet.absoluteFill, styles.layer, !isOpen && styles.closed]}
    >
      <AppTouchable
        testID="backdrop"
        role="none"
        aria-hidden
        hitSlop={0}
        onPress={onClose}
        style={StyleSheet.absoluteFill}
      />
      <Animated.View
        role="dialog"
        aria-label={label('menu', 'Menu')}
        onAccessibilityEscape={onClose}
        style={[styles.sheet, { bottom }, growing]}
      >
        <View style={styles.content}>
          {isLoading ? (
            <ActivityIndicator color={brandColor} style={styles.spinner} />
          ) : (
            <MenuCategoryList closeMenuModal={onClose} />
          )}
        </View>
      </Animated.View>
    </PressGuard>
  );
};

const styles = StyleSheet.create({
  layer: { zIndex: 5 },
  closed: { pointerEvents: 'none' },
  sheet: {
    position: 'absolute',
    right: 15,
    overflow: 'hidden',
    borderRadius: 18,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
    boxShadow: '0 6px 30px rgba(0, 0, 0, 0.25)',
  },
  // Has a fixed size, so that the list isn't laid out again in each frame while the sheet grows.
  content: { position: 'absolute', right: 0, bottom: 0, width: sheetWidth, height: sheetHeight },
  spinner: { flex: 1 },
});
