import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { appColors } from '@/ui/tokens/colors';

/** Takes every touch while the app is on its way to another outlet. */
export const LocatingOverlay = () => (
  <View style={styles.veil}>
    <ActivityIndicator size="large" color={appColors.c000} />
  </View>
);

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.crgba01,
  },
});
