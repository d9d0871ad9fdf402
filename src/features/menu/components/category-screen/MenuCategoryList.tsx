import { isSameId } from '@/constants/serverValues';
import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import type { CategoryListEntry } from '@/constants/records/menu';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectActiveCategoryId, selectCategoryList } from '@/store/slices/categoriesState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { openCategory } from '../../actions/openCategory';
import { isCategoryShown } from '../../rules/categoryLists';

export const sheetWidth = dimensions.fullWidth * 0.73;
const tileSize = { width: sheetWidth - 40, height: dimensions.fullHeight * 0.065 };

interface MenuCategoryRowProps {
  category: CategoryListEntry;
  closeMenuModal: () => void;
}

const MenuCategoryRow = ({ category, closeMenuModal }: MenuCategoryRowProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const languageId = useAppSelector(selectLanguageId);
  const isActive = useAppSelector((state) => isSameId(selectActiveCategoryId(state), category.category_id));
  const onCategoryPress = () => {
    closeMenuModal();
    if (!isActive) void dispatch(openCategory(category.category_id));
  };
  return (
    <AppTouchable
      isDimming
      hitSlop={0}
      aria-current={isActive || undefined}
      onPress={onCategoryPress}
      style={styles.row}
    >
      <SmoothView
        squircleParams={{
          cornerRadius: 12,
          cornerSmoothing: 1,
          fillColor: appColors.cf8f8f8,
          strokeColor: appColors.c000,
          strokeWidth: isActive ? 2 : 0,
        }}
        style={[styles.tile, tileSize]}
      >
        <AppText type="bold" size={16} uppercase color={appColors.crgba087} numberOfLines={1}>
          {category.translation[languageId]?.title}
        </AppText>
        <AppText type="medium" size={9} lineHeight={13} uppercase color={appColors.c7c7f8b}>
          {`${category.options} ${label('options_available')}`}
        </AppText>
      </SmoothView>
    </AppTouchable>
  );
};

export const MenuCategoryList = ({ closeMenuModal }: { closeMenuModal: () => void }) => {
  const categories = useAppSelector(selectCategoryList);
  return (
    <View style={styles.list}>
      <FlashList
        data={categories.filter(isCategoryShown)}
        keyExtractor={({ category_id }) => String(category_id)}
        renderItem={({ item }) => <MenuCategoryRow category={item} closeMenuModal={closeMenuModal} />}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.ends}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  ends: { paddingVertical: 12 },
  row: { width: '100%', aspectRatio: 4.7, alignItems: 'center', justifyContent: 'center' },
  tile: { justifyContent: 'center', gap: 2, paddingHorizontal: 15 },
});
