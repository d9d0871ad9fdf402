import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setScrollToCategoryItemId } from '@/store/setters/categories';
import { selectBrandColor, selectLanguageId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { useLabel } from '@/shell/label';
import { NoSearchResults } from '@/ui/illustrations/illustrations';
import { EmptyStateView } from '@/ui/items/EmptyStateView';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { dismissOnDrag } from '@/ui/layout/keyboard';
import { AppText } from '@/ui/text/AppText';
import { capitalizeName } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { openCategoryScreen } from '../../actions/categoryScreen';
import { setActiveCategoryId } from '../../actions/setActiveCategoryId';
import { type SearchRow, searchRows } from '../../rules/searchRows';
import type { ScrollOffset } from '../category-screen/scrollProgress';
import { FoodItem } from '../food-card/FoodItem';

type DishRow = Extract<SearchRow, { kind: 'dish' }>;

/** Opens the dish's category and scrolls to the dish. */
const onPressItem =
  ({ foodItem, categoryId }: DishRow): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setScrollToCategoryItemId(foodItem.id));
    await dispatch(setActiveCategoryId(categoryId));
    openCategoryScreen();
  };

const Heading = ({ translation }: Extract<SearchRow, { kind: 'heading' }>) => {
  const languageId = useAppSelector(selectLanguageId);
  return (
    <AppText role="heading" aria-level={2} type="bold" size={18} color={appColors.crgba087} style={styles.heading}>
      {capitalizeName(translation?.[languageId]?.title)}
    </AppText>
  );
};

const Dish = (row: DishRow) => {
  const dispatch = useAppDispatch();
  return (
    <AppTouchable
      holdsButtons
      hitSlop={0}
      onPress={() => void dispatch(onPressItem(row))}
      style={({ pressed }) => pressed && { backgroundColor: appColors.cf8f8f8 }}
    >
      <FoodItem key={row.foodItem.id} foodItem={row.foodItem} />
    </AppTouchable>
  );
};

const renderRow = ({ item: row }: ListRenderItemInfo<SearchRow>) => {
  if (row.kind === 'dish') return <Dish {...row} />;
  return row.kind === 'heading' ? <Heading {...row} /> : <SectionSeparator />;
};

const keyOf = ({ key }: SearchRow) => key;
const typeOf = (row: SearchRow) => (row.kind === 'dish' && row.foodItem.image_url ? 'picture' : row.kind);

const NoSearchResultView = () => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <EmptyStateView
      icon={<NoSearchResults color={brandColor} />}
      title={`${label('oh_shoot')}!`.toUpperCase()}
      description={label('no_search_result')}
    />
  );
};

export const SearchResultList = ({ scrollOffset }: { scrollOffset: ScrollOffset }) => {
  const { bottom: paddingBottom } = useSafeAreaInsets();
  const groups = useAppSelector((state) => state.searchState.searchedItemResults);
  if (!groups.length) return <NoSearchResultView />;
  return (
    <View style={styles.list}>
      <FlashList
        data={searchRows(groups)}
        keyExtractor={keyOf}
        getItemType={typeOf}
        renderItem={renderRow}
        onScroll={({ nativeEvent }) => scrollOffset.set(nativeEvent.contentOffset.y)}
        scrollEventThrottle={60}
        keyboardDismissMode={dismissOnDrag}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  heading: { marginHorizontal: 15, paddingTop: 18, paddingBottom: 12 },
});
