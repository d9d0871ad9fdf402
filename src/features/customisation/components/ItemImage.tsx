import { StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

/** The height of the photo until the guest zooms in. */
export const min_height = dimensions.fullHeight * 0.35;
const MAX_HEADER_HEIGHT = dimensions.fullHeight * 0.56;

/** The photo at the top of the sheet. Zooms in when the guest drags it down. */
export const ItemImage = ({ uri, translationY }: { uri: string; translationY: SharedValue<number> }) => {
  const zoom = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(translationY.get(), [-MAX_HEADER_HEIGHT, 0], [4, 1], Extrapolation.CLAMP) }],
  }));
  return (
    <Animated.View style={[styles.frame, zoom]}>
      <AppFastImage source={{ uri }} contentFit="cover" style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  frame: { height: min_height + 10, marginTop: -10, backgroundColor: appColors.cf8f8f8 },
});
