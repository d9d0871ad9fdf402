import { PlusSize8Svg } from '@/ui/icons/icons';
import { View } from 'react-native';

export const ModeOffCrossIcon = () => (
  <View style={{ marginRight: 7, transform: [{ rotate: '45deg' }] }}>
    <PlusSize8Svg fill="white" />
  </View>
);
