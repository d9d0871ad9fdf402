import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { SmallModeName } from '@/features/outlets/components/SmallModeName';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';

interface ModeSegmentProps {
  name?: string;
  isActive: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
}

export const ModeSegment = ({ name, isActive, onPress, style }: ModeSegmentProps) => (
  <AppTouchable
    role="tab"
    aria-selected={isActive}
    hitSlop={{ top: 10, bottom: 10 }}
    onPress={onPress}
    style={[styles.segment, style]}
  >
    <SmallModeName color={isActive ? appColors.cfff : appColors.cgray}>{name}</SmallModeName>
  </AppTouchable>
);

const styles = StyleSheet.create({ segment: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 } });
