import { StyleSheet } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { share } from '@/platform/share';
import { useLabel } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppSelector } from '@/store/hooks';
import { selectRestaurantName } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import { openingHoursText } from '../../rules/openingHoursText';
import { InfoSvg, ShareSvg } from '../menuIcons';
import { offscreenUnless, progressAt, type ScrollOffset } from './scrollProgress';

/**
 * Buttons for the opening hours and for sharing, shown while the list is at its top. Both are hidden if the outlet has
 * no opening hours.
 */
export const TimingButtons = ({ yScrollOffset }: { yScrollOffset: ScrollOffset }) => {
  const label = useLabel();
  const slots = useAppSelector((state) => state.applicationState.outletTimingSlots);
  const message = useAppSelector((state) => state.applicationState.shareContent);
  const title = useAppSelector(selectRestaurantName);
  const leavingStyle = useAnimatedStyle(() => {
    const progress = progressAt(yScrollOffset);
    return {
      opacity: 1 - progress,
      transform: [
        { translateY: interpolate(progress, [0, 1], [1, -4]) },
        { translateX: offscreenUnless(progress < 0.5) },
      ],
    };
  });
  if (!slots.length) return null;
  const showHours = () =>
    showAppAlert({ title: label('timing', 'timing'), message: openingHoursText(slots, label), noOfButtons: 1 });

  return (
    <Animated.View style={[styles.buttons, leavingStyle]}>
      <AppTouchable
        isDimming
        aria-label={label('timing', 'timing')}
        hitSlop={{ top: 20, bottom: 20, left: 20, right: 7 }}
        onPress={showHours}
      >
        <InfoSvg fill={appColors.c293142} />
      </AppTouchable>
      <AppTouchable
        isDimming
        aria-label={label('share', 'Share')}
        hitSlop={{ top: 20, bottom: 20, left: 7, right: 20 }}
        onPress={() => void share.open({ message, title })}
      >
        <ShareSvg fill={appColors.c293142} />
      </AppTouchable>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  buttons: { position: 'absolute', right: 15, flexDirection: 'row', alignItems: 'center', gap: 15 },
});
