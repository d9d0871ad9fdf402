import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors } from '@/ui/tokens/colors';

/** Covers the block of the cart that the server is changing. */
export const CartSectionLoader = () => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={styles.cover}>
      <ActivityIndicator color={brandColor} />
    </View>
  );
};

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.crgba01,
  },
});
