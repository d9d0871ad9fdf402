import { CategoryCard } from '@/features/menu/components/category-tiles/CategoryCard';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { FoldingSection } from './FoldingSection';

export const CategoriesSection = () => {
  const label = useLabel();
  const hasCategories = useAppSelector((state) => state.categoriesState.categoryList.length > 0);
  if (!hasCategories) return null;
  return (
    <FoldingSection title={label('browse_from_these_categ', 'Browse from these categories')}>
      <CategoryCard />
    </FoldingSection>
  );
};
