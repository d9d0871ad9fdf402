import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useKitLabel } from '@/ui/text/useKitLabel';
import { appColors } from '@/ui/tokens/colors';

interface FoodTypeMarkerProps {
  isVegetarian?: boolean;
  isNotVegetarian?: boolean;
  isContainsEgg?: boolean;
  style: StyleProp<ViewStyle>;
  /** The size of the dot. The triangle can't be sized, but is drawn smaller if this is set. */
  tintStyle?: { tintHeight: number; tintWidth: number };
}

/** A green dot for vegetarian dishes, a brown triangle for dishes with meat, fish or eggs. */
export const FoodTypeMarker = ({
  isVegetarian,
  isNotVegetarian,
  isContainsEgg,
  style,
  tintStyle,
}: FoodTypeMarkerProps) => {
  const label = useKitLabel();
  if (!isVegetarian && !isNotVegetarian && !isContainsEgg) return null;
  const color = isVegetarian ? appColors.c00ad02 : appColors.nonVegColor;
  const { height, width, borderWidth, borderRadius } = StyleSheet.flatten(style) ?? {};
  const square = {
    height: height || 14,
    width: width || 14,
    borderWidth: borderWidth || 2,
    borderRadius: borderRadius || 4,
    borderColor: color,
  };
  const dot = { height: tintStyle?.tintHeight || 6, width: tintStyle?.tintWidth || 6, backgroundColor: color };
  const nameOfType = () => {
    if (isVegetarian) return label('vegetarian', 'Vegetarian');
    return isContainsEgg ? label('contains_egg', 'Contains egg') : label('non_vegetarian', 'Non-vegetarian');
  };
  return (
    <View accessible role="img" aria-label={nameOfType()} style={[styles.square, style, square]}>
      {isVegetarian ? (
        <View style={[styles.dot, dot]} />
      ) : (
        <View style={[styles.triangle, tintStyle && styles.smallTriangle, { borderBottomColor: color }]} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center' },
  dot: { borderRadius: 2.5 },
  triangle: {
    width: 0,
    height: 0,
    borderLeftWidth: 4,
    borderRightWidth: 4,
    borderBottomWidth: 6,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  smallTriangle: { borderLeftWidth: 3, borderRightWidth: 3, borderBottomWidth: 4 },
});
