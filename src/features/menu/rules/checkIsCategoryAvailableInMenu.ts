import type { CategoryListEntry } from '@/constants/records/menu';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';

type Category = Pick<CategoryListEntry, 'category_id'> &
  Partial<Pick<CategoryListEntry, 'subCategoryItemsWithAvailabilityTimeSlots'>>;

interface Params {
  categoryMenu: Category[] | null | undefined;
  activeCategoryId: ServerId;
}

/** Searches sub-categories as well. Returns true if one of the lists is missing. */
export const checkIsCategoryAvailableInMenu = ({ categoryMenu, activeCategoryId }: Params) => {
  const isWanted = ({ category_id }: { category_id: ServerId }) => isSameId(category_id, activeCategoryId);
  const containsWanted = (category: Category) =>
    isWanted(category) || (category.subCategoryItemsWithAvailabilityTimeSlots?.some(isWanted) ?? true);
  return categoryMenu?.some(containsWanted) ?? true;
};
