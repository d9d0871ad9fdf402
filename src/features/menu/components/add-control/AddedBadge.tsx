import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { PlusSize12Svg } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { ADDED_TIME } from '../useAddedBadgeTimer';
import { ControlFrame } from './ControlFrame';

/** Replaces "Add" for a moment after the guest has chosen the dish for an offer with two dishes. */
export const AddedBadge = ({ isGrey }: { isGrey: boolean }) => {
  const brandColor = useAppSelector(selectBrandColor);
  const opacity = useSharedValue(1);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  useEffect(() => {
    // Always fade, because with reduced motion the text would disappear at once.
    opacity.set(withTiming(0, { duration: ADDED_TIME, reduceMotion: ReduceMotion.Never }));
  }, [opacity]);
  return (
    <ControlFrame isGrey={isGrey}>
      <Animated.View aria-live="polite" style={[styles.content, fading]}>
        <PlusSize12Svg fill={brandColor} />
        <AppText
          size={12}
          type="engsemibold"
          color={appColors.c474b5c}
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.3}
        >
          Added
        </AppText>
      </Animated.View>
    </ControlFrame>
  );
};

const styles = StyleSheet.create({ content: { flexDirection: 'row', alignItems: 'center', gap: 6 } });
