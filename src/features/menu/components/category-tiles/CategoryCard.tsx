import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectCategoryList, selectIsLoadingCategoryList } from '@/store/slices/categoriesState';
import { loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';
import { isCategoryShown } from '../../rules/categoryLists';
import { tileRows } from '../../rules/tileRows';
import { useServiceState } from '../useServiceState';
import { CardsContainer } from './CardsContainer';
import { tileSizes } from './tileSizes';

const { width } = tileSizes.two;
const height = dimensions.fullHeight * 0.22;
const CategoryGridSkeleton = loader(dimensions.fullWidth - 34, 2 * (height + 8), [
  { x: 8, y: 8, width, height, radius: 14 },
  { x: 16 + width, y: 8, width, height, radius: 14 },
  { x: 8, y: 16 + height, width, height, radius: 14 },
  { x: 16 + width, y: 16 + height, width, height, radius: 14 },
]);

/** The menu's categories as tiles. The outlet's settings say how many tiles each row has. */
export const CategoryCard = () => {
  const navigation = useNavigation();
  const categories = useAppSelector(selectCategoryList);
  const isLoading = useAppSelector(selectIsLoadingCategoryList);
  const settings = useAppSelector((state) => state.applicationState.categoryListDisplaySettings);
  const brandColor = useAppSelector(selectBrandColor);
  const service = useServiceState();
  if (isLoading) return <CategoryGridSkeleton />;

  const shownCategories = categories.filter((category) => isCategoryShown(category) && !category.is_best_selling);
  return (
    <View>
      {tileRows(shownCategories, settings).map(({ grideType, data }, index) => (
        <CardsContainer
          key={index}
          data={data}
          grideType={grideType}
          onCategoryPress={({ category_id }) =>
            navigation.navigate('category-detail-screen', { categoryId: category_id })
          }
          isOutletOff={service === 'outlet off'}
          isOrderingModeOff={service === 'mode off'}
          brandColor={brandColor}
        />
      ))}
    </View>
  );
};
