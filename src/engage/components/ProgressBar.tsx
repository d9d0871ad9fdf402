import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

const trackWidth = dimensions.fullWidth / 2;
const blockWidth = trackWidth / 2;

/** Moves back and forth while the progress is unknown, faster on the right than on the left. */
const SlidingBlock = ({ color }: { color: string }) => {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withRepeat(withTiming(1, { duration: 650 }), -1, true));
  }, [progress]);
  const movement = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(progress.get(), [0, 0.5, 1], [0, trackWidth / 6, trackWidth - blockWidth]) }],
  }));
  return <Animated.View style={[styles.block, { width: blockWidth, backgroundColor: color }, movement]} />;
};

export const ProgressBar = () => {
  const brandColor = useAppSelector(selectBrandColor);
  const percent = useAppSelector((state) => state.applicationState.codePushDownloadProgress);
  return (
    <View role="progressbar" aria-valuenow={percent || undefined} aria-valuemax={100} style={styles.track}>
      {percent ? (
        <View style={[styles.block, { width: `${percent}%`, backgroundColor: brandColor }]} />
      ) : (
        <SlidingBlock color={brandColor} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  track: {
    width: trackWidth,
    height: 8,
    justifyContent: 'center',
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: appColors.ce6e6e6,
  },
  block: { height: 7, borderRadius: 3 },
});
