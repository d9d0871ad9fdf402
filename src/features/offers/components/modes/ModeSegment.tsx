import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { SmallModeName } from '@/features/outlets/components/SmallModeName';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import type { EvenLook } from '@/ui/text/EvenTexts';
import { appColors } from '@/ui/tokens/colors';

interface ModeSegmentProps {
  name?: string;
  isActive: boolean;
  look: EvenLook;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
}

export const ModeSegment = ({ name, isActive, look, onPress, style }: ModeSegmentProps) => (
  <AppTouchable
    role="tab"
    aria-selected={isActive}
    hitSlop={{ top: 10, bottom: 10 }}
    onPress={onPress}
    style={[styles.segment, style]}
  >
    <SmallModeName color={isActive ? appColors.cfff : appColors.cgray} look={look}>
      {name}
    </SmallModeName>
  </AppTouchable>
);

/** Space on each side of the name. */
export const SEGMENT_PADDING = 4;

const styles = StyleSheet.create({
  segment: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: SEGMENT_PADDING },
});
