import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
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
    <AppText
      uppercase
      type="bold"
      size={10}
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.7}
      color={isActive ? appColors.cfff : appColors.cgray}
    >
      {name}
    </AppText>
  </AppTouchable>
);

const styles = StyleSheet.create({ segment: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 } });
