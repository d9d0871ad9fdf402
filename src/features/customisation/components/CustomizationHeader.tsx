import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { CONTAINS_EGG, NON_VEGETARIAN, VEGETARIAN } from '@/constants/appConstants';
import type { MenuItemView, VariantOptionView } from '@/constants/records/menuViews';
import { BadgesView } from '@/features/menu/components/food-card/FoodHightingInfo';
import { dishDetails } from '@/features/menu/rules/dishDetails';
import { useLabel } from '@/shell/label';
import { FoodTypeMarker } from '@/ui/items/FoodTypeMarker';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface CustomizationHeaderProps {
  foodItem: MenuItemView;
  selectedVariant?: VariantOptionView;
  languageId: number;
  /** Called with the layout of the dish's name. */
  onLayout: (event: LayoutChangeEvent) => void;
}

export const CustomizationHeader = ({ foodItem, selectedVariant, languageId, onLayout }: CustomizationHeaderProps) => {
  const label = useLabel();
  const { show_agmark, food_type, translation } = foodItem;
  const { title, description } = translation[languageId] ?? {};
  // Shows the selected variant's details, but only if the dish itself has any.
  const hasDetails = dishDetails(foodItem, languageId, label) !== '';

  return (
    <View style={styles.header}>
      <View style={styles.marks}>
        {Boolean(show_agmark) && (
          <FoodTypeMarker
            isVegetarian={food_type === VEGETARIAN}
            isNotVegetarian={food_type === NON_VEGETARIAN}
            isContainsEgg={food_type === CONTAINS_EGG}
            style={styles.foodType}
          />
        )}
        <BadgesView foodItem={foodItem} />
      </View>
      <AppText
        role="heading"
        aria-level={2}
        size={16}
        type="bold"
        color={appColors.crgba087}
        onLayout={onLayout}
        style={styles.title}
      >
        {title}
      </AppText>
      {hasDetails && (
        <AppText size={11} color={appColors.c7C7F8B}>
          {dishDetails(selectedVariant ?? foodItem, languageId, label)}
        </AppText>
      )}
      {!!description && (
        <AppText size={12} lineHeight={17} type="engsemibold" color={appColors.c7c7f8b} style={styles.description}>
          {description}
        </AppText>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { gap: 5, padding: 15, backgroundColor: appColors.cfff },
  marks: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  foodType: { width: 14, height: 14, backgroundColor: appColors.cfff },
  title: { textTransform: 'capitalize' },
  description: { lineHeight: 17 },
});
