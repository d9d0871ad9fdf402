import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import type { EvenLook } from '@/ui/text/EvenTexts';
import { appColors } from '@/ui/tokens/colors';
import { ModeOffCrossIcon } from './ModeOffCrossIcon';
import { TAB_GAP, tabShape } from './tabShape';

const SLIDE = { duration: 300, easing: Easing.elastic(1) };

interface ActiveModeTabIndicatorProps {
  index: number;
  text: string;
  isOff: boolean;
  /** True if only one mode is on. The tab isn't highlighted then, because there is nothing to choose. */
  isOnlyChoice: boolean;
  tabWidth: number;
  look: EvenLook;
  onSlideEnd: () => void;
}

/** Highlights the selected mode. The highlight slides to the new mode when the guest selects another one. */
export const ActiveModeTabIndicator = ({
  index,
  text,
  isOff,
  isOnlyChoice,
  tabWidth,
  look,
  onSlideEnd,
}: ActiveModeTabIndicatorProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const target = index * (tabWidth + TAB_GAP);
  const left = useSharedValue(target);
  const position = useAnimatedStyle(() => ({ transform: [{ translateX: left.get() }] }));

  const reportSlideEnd = useEffectEvent(onSlideEnd);
  useEffect(() => {
    // The animation ends on the UI thread, and an effect event can't be passed there.
    const onAnimationEnd = () => reportSlideEnd();
    left.set(withTiming(target, SLIDE, () => scheduleOnRN(onAnimationEnd)));
  }, [target, left]);

  const background = isOnlyChoice ? appColors.cfff : brandColor;
  return (
    <Animated.View
      aria-hidden
      style={[
        tabShape.box,
        styles.indicator,
        { width: tabWidth, backgroundColor: isOff ? appColors.c898989 : background },
        position,
      ]}
    >
      {isOff && <ModeOffCrossIcon />}
      <AppText
        {...tabShape.letters}
        {...look}
        style={tabShape.name}
        color={isOnlyChoice && !isOff ? appColors.c293142 : appColors.cfff}
      >
        {text}
      </AppText>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  indicator: { position: 'absolute', left: 0, borderColor: appColors.ce2ddd, pointerEvents: 'none' },
});
