import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CONTAINS_EGG, NON_VEGETARIAN, VEGETARIAN } from '@/constants/appConstants';
import type { MenuItemView } from '@/constants/records/menuViews';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { FoodTypeMarker } from '@/ui/items/FoodTypeMarker';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** Labels from the restaurant, such as "Spicy" or "New". */
export const BadgesView = ({ foodItem }: { foodItem: MenuItemView }) => {
  const languageId = useAppSelector(selectLanguageId);
  return foodItem.badges.map(({ id, color, translation }) => (
    <View key={id} style={[styles.badge, { backgroundColor: color || appColors.c7C7F8B }]}>
      <AppText
        type="bold"
        size={8}
        uppercase
        // With a larger line height, Android makes the text far too small in rows with a fixed height.
        lineHeight={11}
        color={appColors.cfff}
        numberOfLines={1}
        adjustsFontSizeToFit
      >
        {translation[languageId]?.display_name}
      </AppText>
    </View>
  ));
};

/** Marks a dish as vegetarian, non-vegetarian or containing egg. */
export const DishMarker = ({ foodItem }: { foodItem: Pick<MenuItemView, 'food_type' | 'show_agmark'> }) =>
  foodItem.show_agmark ? (
    <FoodTypeMarker
      isVegetarian={foodItem.food_type === VEGETARIAN}
      isNotVegetarian={foodItem.food_type === NON_VEGETARIAN}
      isContainsEgg={foodItem.food_type === CONTAINS_EGG}
      style={styles.marker}
      tintStyle={{ tintHeight: 4.5, tintWidth: 4.5 }}
    />
  ) : null;

/** A dish's food type and badges. */
export const FoodHightingInfo = ({ foodItem, style }: { foodItem: MenuItemView; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.row, style]}>
    <DishMarker foodItem={foodItem} />
    <BadgesView foodItem={foodItem} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6, minHeight: 12 },
  marker: { width: 12, height: 12, borderWidth: 1.5, borderRadius: 3 },
  badge: { minHeight: 12, maxWidth: 90, justifyContent: 'center', paddingHorizontal: 5, borderRadius: 8 },
});
