import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import type { CategoryListEntry } from '@/constants/records/menu';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { GRADIENT_TOP_LEFT, THREE_GRID } from '@/ui/tokens/dimensions';
import type { GridType } from '../../rules/tileRows';

interface ImageViewProps {
  categoryData: CategoryListEntry;
  grideType: GridType;
}

/** The contents of a category's tile: the picture with the title and the number of dishes on top. */
export const ImageView = ({ categoryData: category, grideType }: ImageViewProps) => {
  const label = useLabel();
  const languageId = useAppSelector(selectLanguageId);
  const titleColor = useAppSelector((state) => state.applicationState.categoryFontColor);
  const countColor = useAppSelector((state) => state.applicationState.categoryOptionsColor);
  const isSmall = grideType === THREE_GRID;
  const isOnTop = category.tile_details_position === GRADIENT_TOP_LEFT;

  return (
    <>
      {!!category.image_url && <AppFastImage source={{ uri: category.image_url }} style={StyleSheet.absoluteFill} />}
      <LinearGradient
        colors={[appColors.clightBlack, appColors.ctransparent]}
        start={{ x: 0.5, y: isOnTop ? 0 : 1 }}
        end={{ x: 0.5, y: isOnTop ? 1 : 0 }}
        // Ends the gradient half-way. In browsers, `end` can't do that.
        locations={[0, 0.5]}
        style={StyleSheet.absoluteFill}
      />
      {!category.hide_category_tile_details && (
        <View
          style={[
            styles.details,
            isSmall && styles.smallDetails,
            { justifyContent: isOnTop ? 'flex-start' : 'flex-end' },
          ]}
        >
          <AppText
            type="bold"
            uppercase
            size={isSmall ? 13 : 16}
            lineHeight={isSmall ? 17 : undefined}
            color={titleColor}
            numberOfLines={3}
            adjustsFontSizeToFit
            minimumFontScale={0.7}
            style={styles.title}
          >
            {category.translation[languageId]?.title}
          </AppText>
          <AppText
            numberOfLines={1}
            adjustsFontSizeToFit
            size={isSmall ? 10 : 12}
            lineHeight={isSmall ? 13 : undefined}
            color={countColor}
          >
            {isSmall ? `${category.options} options` : `${category.options} ${label('options_available')}`}
          </AppText>
        </View>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  details: { flex: 1, padding: 12, gap: 2 },
  // Small, so that two lines of Hindi don't hide the picture.
  smallDetails: { paddingVertical: 6, paddingHorizontal: 8, gap: 0 },
  // Keeps titles readable if they are so long that they extend beyond the gradient.
  title: { textShadowColor: appColors.crgba062, textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 4 },
});
