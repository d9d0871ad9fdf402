import type { CategoryListEntry } from '@/constants/records/menu';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';

type Category = Pick<CategoryListEntry, 'category_id'> &
  Partial<Pick<CategoryListEntry, 'subCategoryItemsWithAvailabilityTimeSlots'>>;

interface Question {
  categoryMenu: Category[] | null | undefined;
  activeCategoryId: ServerId;
}

/** Looks among the sub-categories too. Where a list is missing, the category gets the benefit of the doubt. */
export const checkIsCategoryAvailableInMenu = ({ categoryMenu, activeCategoryId }: Question) => {
  const isIt = ({ category_id }: { category_id: ServerId }) => isSameId(category_id, activeCategoryId);
  const holdsIt = (category: Category) =>
    isIt(category) || (category.subCategoryItemsWithAvailabilityTimeSlots?.some(isIt) ?? true);
  return categoryMenu?.some(holdsIt) ?? true;
};
