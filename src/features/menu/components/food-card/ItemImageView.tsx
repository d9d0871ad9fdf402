import { StyleSheet, View } from 'react-native';
import type { MenuItemView } from '@/constants/records/menuViews';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { Greyscale } from '@/ui/items/Greyscale';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';

interface ItemImageViewProps {
  foodItem: MenuItemView;
  imageAnimationStyle: { height: number; width: number };
  /** If missing, the picture can't be pressed. */
  onPressImage?: () => void;
}

/** The picture of a dish, grey while the dish is sold out. */
export const ItemImageView = ({ foodItem, imageAnimationStyle, onPressImage }: ItemImageViewProps) => {
  const title = useAppSelector((state) => foodItem.translation[selectLanguageId(state)]?.title);
  if (!foodItem.image_url) return null;
  const picture = (
    <Greyscale isOn={!foodItem.in_stock} style={[styles.frame, imageAnimationStyle]}>
      <AppFastImage source={{ uri: foodItem.image_url }} contentFit="cover" style={StyleSheet.absoluteFill} />
      <View style={styles.outline} />
    </Greyscale>
  );
  if (!onPressImage) return picture;
  return (
    <AppTouchable isDimming hitSlop={0} aria-label={title} onPress={onPressImage}>
      {picture}
    </AppTouchable>
  );
};

const shape = { borderRadius: 14, borderCurve: 'continuous' } as const;
const styles = StyleSheet.create({
  frame: { ...shape, overflow: 'hidden', backgroundColor: appColors.cf8f8f8 },
  outline: {
    ...StyleSheet.absoluteFill,
    ...shape,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: appColors.crgba01,
    pointerEvents: 'none',
  },
});
