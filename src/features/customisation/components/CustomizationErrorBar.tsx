import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { Announcement } from '@/ui/text/Announcement';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

export const CustomizationErrorBar = ({ errorMessage }: { errorMessage: string }) => (
  <View style={styles.row}>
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

const LINE_HEIGHT = 45;
const MAX_LINES = 3;

export interface Notice {
  isRaised: boolean;
  lines: string[];
  /** How long the strip takes to slide in or out, in milliseconds. */
  duration: number;
}

/** Covers the lowest choices instead of pushing them up, so that nothing moves under the guest's finger. */
export const ErrorStrip = ({ isRaised, lines, duration }: Notice) => {
  const height = isRaised ? LINE_HEIGHT * Math.min(lines.length, MAX_LINES) : 0;
  const rising = useAnimatedStyle(() => ({
    height: withTiming(height, { duration, easing: Easing.inOut(Easing.ease) }),
  }));
  return (
    <Animated.View style={[styles.strip, rising]}>
      <Announcement message={isRaised ? lines.join('. ') : undefined}>
        {lines.map((line) => (
          <CustomizationErrorBar key={line} errorMessage={line} />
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
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, height: LINE_HEIGHT, paddingHorizontal: 15 },
  message: { flex: 1 },
});
