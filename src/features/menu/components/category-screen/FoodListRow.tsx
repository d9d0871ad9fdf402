import { isSameId } from '@/constants/serverValues';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectLanguageId } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import type { CategoryRow, DishRow, HeadingRow } from '../../rules/categoryRows';
import { FoodItem } from '../food-card/FoodItem';
import { CategoryDescriptionHeader } from './CategoryDescriptionHeader';
import { FoodListFooter } from './FoodListFooter';
import { offscreenUnless, progressAt, type ScrollOffset } from './scrollProgress';
import { SubcategoryScrollView } from './SubcategoryScrollView';

/** The section chips in the list. They fade out while the copy that is pinned below the header fades in. */
const Chips = ({ yScrollOffset }: { yScrollOffset: ScrollOffset }) => {
  const fading = useAnimatedStyle(() => {
    const opacity = 1 - progressAt(yScrollOffset);
    return { opacity, transform: [{ translateX: offscreenUnless(opacity > 0) }] };
  });
  return (
    <Animated.View style={fading}>
      <SubcategoryScrollView showBottomBorder />
    </Animated.View>
  );
};

const Heading = ({ translation }: HeadingRow) => {
  const languageId = useAppSelector(selectLanguageId);
  return (
    <AppText role="heading" aria-level={2} type="bold" size={18} color={appColors.crgba087} style={styles.heading}>
      {translation?.[languageId]?.title}
    </AppText>
  );
};

/** Briefly highlights the dish if the guest has chosen it in the search results. */
const Dish = ({ foodItem, index, isSectionEnd }: DishRow) => {
  const brandColor = useAppSelector(selectBrandColor);
  const isTarget = useAppSelector((state) => isSameId(state.categoriesState.scrollToItemId, foodItem.id));
  return (
    <View style={isTarget && { backgroundColor: getBrandColorWithOpacity(0.3, brandColor) }}>
      {/* The list reuses rows, so the key resets their state, such as an expanded description. */}
      <FoodItem key={foodItem.id} foodItem={foodItem} index={index} />
      {isSectionEnd && <View style={styles.sectionEnd} />}
    </View>
  );
};

export const FoodListRow = ({ row, yScrollOffset }: { row: CategoryRow; yScrollOffset: ScrollOffset }) => {
  switch (row.kind) {
    case 'title':
      return <CategoryDescriptionHeader />;
    case 'chips':
      return <Chips yScrollOffset={yScrollOffset} />;
    case 'heading':
      return <Heading {...row} />;
    case 'dish':
      return <Dish {...row} />;
    case 'footer':
      return <FoodListFooter />;
  }
};

const styles = StyleSheet.create({
  heading: { marginHorizontal: 15, paddingTop: 20, paddingBottom: 4 },
  sectionEnd: { height: 1, marginHorizontal: 15, backgroundColor: appColors.cededed },
});
