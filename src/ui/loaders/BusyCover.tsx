import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { appColors } from '@/ui/tokens/colors';

interface BusyCoverProps {
  color: string;
  backgroundColor?: string;
  size?: 'small' | 'large';
}

/** Covers its parent with a spinner, and blocks all touches. */
export const BusyCover = ({ color, backgroundColor = appColors.crgba01, size }: BusyCoverProps) => (
  <View style={[styles.cover, { backgroundColor }]}>
    <ActivityIndicator size={size} color={color} />
  </View>
);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
