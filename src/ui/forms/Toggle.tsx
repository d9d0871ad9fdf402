import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface ToggleProps {
  label: string;
  isChecked: boolean;
  onChange: (isChecked: boolean) => void;
}

const TRACK_WIDTH = 44;
const KNOB_SIZE = 20;
const KNOB_MARGIN = 3;
const KNOB_TRAVEL = TRACK_WIDTH - KNOB_SIZE - 2 * KNOB_MARGIN;

/** A switch with its label. The whole row can be pressed. */
export const Toggle = ({ label, isChecked, onChange }: ToggleProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const position = useAnimatedStyle(() => ({
    transform: [{ translateX: withTiming(isChecked ? KNOB_TRAVEL : 0, { duration: 150 }) }],
  }));
  return (
    <AppTouchable
      role="switch"
      aria-checked={isChecked}
      aria-label={label}
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={() => onChange(!isChecked)}
      style={styles.row}
    >
      <AppText color={appColors.crgba087} style={styles.label}>
        {label}
      </AppText>
      <Animated.View style={[styles.track, { backgroundColor: isChecked ? brandColor : appColors.c898989 }]}>
        <Animated.View style={[styles.knob, position]} />
      </Animated.View>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 24 },
  label: { flexShrink: 1, flexGrow: 1 },
  track: { width: TRACK_WIDTH, height: 26, borderRadius: 13, padding: KNOB_MARGIN },
  knob: { width: KNOB_SIZE, height: KNOB_SIZE, borderRadius: KNOB_SIZE / 2, backgroundColor: appColors.cfff },
});
