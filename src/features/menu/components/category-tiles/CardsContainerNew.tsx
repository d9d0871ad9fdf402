import { StyleSheet } from 'react-native';
import type { CategoryListEntry } from '@/constants/records/menu';
import { Greyscale } from '@/ui/items/Greyscale';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import type { GridType } from '../../rules/tileRows';
import { ImageView } from './ImageView';
import { TILE_GAP, tileSizes } from './tileSizes';

interface CardsContainerNewProps {
  categoryData: CategoryListEntry;
  grideType: GridType;
  onCategoryPress: (category: CategoryListEntry) => void;
  isOutletOff: boolean;
  isOrderingModeOff: boolean;
  /** Background of tiles without a picture. */
  brandColor?: string;
}

/** A category's tile. Grey while the category, outlet or ordering mode is unavailable, but can still be pressed. */
export const CardsContainerNew = ({
  categoryData,
  grideType,
  onCategoryPress,
  isOutletOff,
  isOrderingModeOff,
  brandColor,
}: CardsContainerNewProps) => {
  const isGrey = Boolean(categoryData.isInActive) || isOutletOff || isOrderingModeOff;
  const plainBackground = (!isGrey && brandColor) || appColors.cgray;
  const backgroundColor = categoryData.image_url ? appColors.cededed : plainBackground;
  return (
    <AppTouchable isDimming hitSlop={0} onPress={() => onCategoryPress(categoryData)} style={styles.touchable}>
      <Greyscale isOn={isGrey} style={[styles.tile, tileSizes[grideType], { backgroundColor }]}>
        <ImageView categoryData={categoryData} grideType={grideType} />
      </Greyscale>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  touchable: { marginTop: TILE_GAP, marginLeft: TILE_GAP },
  tile: { borderRadius: 14, borderCurve: 'continuous', overflow: 'hidden' },
});
