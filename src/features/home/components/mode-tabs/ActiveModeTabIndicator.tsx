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
  /** The tab's place in the row. */
  place: number;
  text: string;
  isOff: boolean;
  /** With a single mode that is on there is nothing to choose, so nothing stands out. */
  isOnlyChoice: boolean;
  tabWidth: number;
  look: EvenLook;
  onSlideEnd: () => void;
}

/** Marks the selected mode and slides to the next one. */
export const ActiveModeTabIndicator = ({
  place,
  text,
  isOff,
  isOnlyChoice,
  tabWidth,
  look,
  onSlideEnd,
}: ActiveModeTabIndicatorProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const left = useSharedValue(place * (tabWidth + TAB_GAP));
  const position = useAnimatedStyle(() => ({ transform: [{ translateX: left.get() }] }));

  const end = useEffectEvent(onSlideEnd);
  useEffect(() => {
    const arrived = () => end();
    left.set(withTiming(place * (tabWidth + TAB_GAP), SLIDE, () => scheduleOnRN(arrived)));
  }, [place, tabWidth, left]);

  const ground = isOnlyChoice ? appColors.cfff : brandColor;
  return (
    <Animated.View
      aria-hidden
      style={[
        tabShape.box,
        styles.indicator,
        { width: tabWidth, backgroundColor: isOff ? appColors.c898989 : ground },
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
