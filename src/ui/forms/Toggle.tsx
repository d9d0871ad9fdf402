import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors } from '@/ui/tokens/colors';
import { type ChoiceProps, ChoiceRow } from './ChoiceRow';

/** A switch: its change takes effect at once. */
export const Toggle = (props: ChoiceProps) => {
  const { isChecked } = props;
  const brandColor = useAppSelector(selectBrandColor);
  const position = useAnimatedStyle(() => ({
    transform: [{ translateX: withTiming(isChecked ? 18 : 0, { duration: 150 }) }],
  }));
  const mark = (
    <Animated.View style={[styles.track, { backgroundColor: isChecked ? brandColor : appColors.c898989 }]}>
      <Animated.View style={[styles.knob, position]} />
    </Animated.View>
  );
  return <ChoiceRow {...props} role="switch" mark={mark} />;
};

const styles = StyleSheet.create({
  track: { width: 44, height: 26, borderRadius: 13, padding: 3 },
  knob: { width: 20, height: 20, borderRadius: 10, backgroundColor: appColors.cfff },
});
