import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { Announcement } from '@/ui/text/Announcement';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const CustomizationErrorBar = ({ errorMessage }: { errorMessage: string }) => (
  <View style={styles.bar}>
    <Svg width={16} height={16} viewBox="0 0 16 16" aria-hidden>
      <Path
        d="M8 1a7 7 0 1 0 0 14a7 7 0 0 0 0-14M8 4.5v4.5M8 11.3v.2"
        fill="none"
        stroke={appColors.cfff}
        strokeWidth={1.5}
        strokeLinecap="round"
      />
    </Svg>
    <AppText size={12} color={appColors.cfff} numberOfLines={2} style={styles.message}>
      {errorMessage}
    </AppText>
  </View>
);

const BAR_HEIGHT = 45;
const MAX_BARS = 3;

export interface ErrorStripProps {
  isShown: boolean;
  messages: string[];
  /** How long the strip takes to slide in or out, in milliseconds. */
  duration: number;
}

/**
 * Slides in at the bottom of the customisation sheet. Covers the lowest choices instead of pushing them up, so that
 * nothing moves under the guest's finger.
 */
export const ErrorStrip = ({ isShown, messages, duration }: ErrorStripProps) => {
  const height = isShown ? BAR_HEIGHT * Math.min(messages.length, MAX_BARS) : 0;
  const sliding = useAnimatedStyle(() => ({
    height: withTiming(height, { duration, easing: Easing.inOut(Easing.ease) }),
  }));
  return (
    <Animated.View style={[styles.strip, sliding]}>
      <Announcement message={isShown ? messages.join('. ') : undefined}>
        {messages.map((message) => (
          <CustomizationErrorBar key={message} errorMessage={message} />
        ))}
      </Announcement>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    right: 0,
    bottom: '100%',
    left: 0,
    overflow: 'hidden',
    backgroundColor: appColors.c000,
    pointerEvents: 'none',
  },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10, height: BAR_HEIGHT, paddingHorizontal: 15 },
  message: { flex: 1 },
});
