import { StyleSheet, View, type ViewProps } from 'react-native';
import { appColors } from '@/ui/tokens/colors';

export const HomeCard = ({ style, ...rest }: ViewProps) => <View style={[styles.card, style]} {...rest} />;

const styles = StyleSheet.create({
  card: {
    borderRadius: 16,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.06)',
  },
});
