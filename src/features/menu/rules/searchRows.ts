import type { MenuItemView } from '@/constants/records/menuViews';
import type { ServerId, TranslationMap } from '@/constants/records/values';
import type { SearchResultGroup } from '@/store/slices/searchState';

export type SearchRow =
  | { kind: 'heading'; key: string; translation?: TranslationMap }
  | { kind: 'dish'; key: string; foodItem: MenuItemView; categoryId: ServerId }
  | { kind: 'separator'; key: string };

const block = (
  key: string,
  translation: TranslationMap | undefined,
  dishes: MenuItemView[],
  categoryId: ServerId,
): SearchRow[] => [
  { kind: 'heading', key, translation },
  ...dishes.map((foodItem): SearchRow => ({ kind: 'dish', key: `${key} ${foodItem.id}`, foodItem, categoryId })),
  { kind: 'separator', key: `${key} end` },
];

/**
 * All rows of the search results, with a heading for each category or section. Dishes get the id of their top category,
 * because pressing a dish opens that category.
 */
export const searchRows = (groups: SearchResultGroup[]): SearchRow[] =>
  groups.flatMap(({ searchResult, searchedCategoryItems, searchedSubCategoryItems }, index) => {
    const { category_id: categoryId, translation } = searchResult;
    if (searchedSubCategoryItems.length > 0) {
      return searchedSubCategoryItems.flatMap((section) =>
        block(`${index} ${section.category_id}`, section.translation, section.items, categoryId),
      );
    }
    const rows = block(`${index}`, translation, searchedCategoryItems, categoryId);
    return index === 0 ? [{ kind: 'separator', key: 'top' }, ...rows] : rows;
  });
