import { isSameId } from '@/constants/serverValues';
import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import type { CategoryListEntry } from '@/constants/records/menu';
import type { ServerId } from '@/constants/records/values';
import { topCategoryIdOf } from '@/constants/topCategoryIdOf';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectActiveCategoryId, selectCategoryList } from '@/store/slices/categoriesState';
import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { DECELERATION_RATE, TWO_GRID } from '@/ui/tokens/dimensions';
import { forgetPair } from '../../actions/forgetPair';
import { openCategory } from '../../actions/openCategory';
import { isCategoryShown } from '../../rules/categoryLists';
import { CardsContainerNew } from '../category-tiles/CardsContainerNew';
import { tileSizes } from '../category-tiles/tileSizes';
import { useServiceState } from '../useServiceState';

const openOtherCategory =
  (categoryId: ServerId): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(openCategory(categoryId));
    dispatch(forgetPair());
  };

export const AlsoLikeCategories = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const categories = useAppSelector(selectCategoryList);
  const activeCategoryId = useAppSelector(selectActiveCategoryId);
  const pairCategoryId = useAppSelector((state) =>
    topCategoryIdOf(selectCoupledOfferItems(state)?.coupled_item1.category),
  );
  const service = useServiceState();

  const others = categories.filter(
    (category) =>
      isCategoryShown(category) &&
      !isSameId(category.category_id, activeCategoryId) &&
      !isSameId(category.category_id, pairCategoryId),
  );
  if (!others.length) return null;

  const onPressCategory = ({ category_id }: CategoryListEntry) => void dispatch(openOtherCategory(category_id));
  return (
    <View style={styles.block}>
      <AppText role="heading" aria-level={2} type="bold" size={18} color={appColors.crgba087} style={styles.title}>
        {label('YouMayAlsolike')}
      </AppText>
      <FlashList
        horizontal
        data={others}
        keyExtractor={({ category_id }) => String(category_id)}
        renderItem={({ item }) => (
          <CardsContainerNew
            categoryData={item}
            grideType={TWO_GRID}
            onCategoryPress={onPressCategory}
            isOutletOff={service === 'outlet off'}
            isOrderingModeOff={service === 'mode off'}
            brandColor={brandColor}
          />
        )}
        showsHorizontalScrollIndicator={false}
        decelerationRate={DECELERATION_RATE}
        style={styles.tiles}
        contentContainerStyle={styles.ends}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  block: { paddingBottom: 30, borderBottomWidth: 1, borderBottomColor: appColors.crgba01 },
  title: { marginHorizontal: 15, marginBottom: 4 },
  tiles: { height: tileSizes.two.height + 8 },
  ends: { paddingHorizontal: 7 },
});
