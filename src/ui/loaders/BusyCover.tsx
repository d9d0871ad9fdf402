import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { appColors } from '@/ui/tokens/colors';

interface BusyCoverProps {
  color: string;
  backgroundColor?: string;
  size?: 'small' | 'large';
}

/** Lies over all that its parent shows, and takes every touch until the wait is over. */
export const BusyCover = ({ color, backgroundColor = appColors.crgba01, size }: BusyCoverProps) => (
  <View style={[styles.cover, { backgroundColor }]}>
    <ActivityIndicator size={size} color={color} />
  </View>
);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
