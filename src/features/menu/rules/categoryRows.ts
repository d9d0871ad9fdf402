import type { MenuItemView, SubCategoryView } from '@/constants/records/menuViews';
import type { TranslationMap } from '@/constants/records/values';

export interface DishRow {
  kind: 'dish';
  key: string;
  foodItem: MenuItemView;
  /**
   * Position in its section. Without sections, dishes that aren't available yet when the outlet opens are counted
   * separately.
   */
  index: number;
  sectionIndex?: number;
  /** True for the last dish before another section. */
  isSectionEnd?: boolean;
}

export interface HeadingRow {
  kind: 'heading';
  key: string;
  translation?: TranslationMap;
  sectionIndex: number;
}

export type CategoryRow = DishRow | HeadingRow | { kind: 'title' | 'chips' | 'footer'; key: string };

/** The prefix keeps the keys unique, because a dish can be in several sections. */
const dishRows = (dishes: MenuItemView[], keyPrefix: string) =>
  dishes.map((foodItem, index): DishRow => ({ kind: 'dish', key: `${keyPrefix} ${foodItem.id}`, foodItem, index }));

const sectionRows = (sections: SubCategoryView[]): CategoryRow[] =>
  sections.flatMap(({ category_id, translation, items }, sectionIndex) => {
    const key = `${category_id ?? sectionIndex}`;
    const isLastSection = sectionIndex === sections.length - 1;
    const dishes = dishRows(items, key).map((row) => ({
      ...row,
      sectionIndex,
      isSectionEnd: !isLastSection && row.index === items.length - 1,
    }));
    // A single section needs no heading, because the category's title is right above it.
    return sections.length > 1 ? [{ kind: 'heading', key, translation, sectionIndex }, ...dishes] : dishes;
  });

interface OpenCategory {
  categoryItems: MenuItemView[];
  subCategoryItems: SubCategoryView[];
  /** True if the outlet is closed, and the dish won't be available yet when it opens. */
  isLaterThanOutlet: (foodItem: MenuItemView) => boolean;
}

/** All rows of the category screen. If the category has sections, only their dishes are listed. */
export const categoryRows = ({ categoryItems, subCategoryItems, isLaterThanOutlet }: OpenCategory): CategoryRow[] => [
  { kind: 'title', key: 'title' },
  ...(subCategoryItems.length > 1 ? [{ kind: 'chips', key: 'chips' } as const] : []),
  ...(subCategoryItems.length > 0
    ? sectionRows(subCategoryItems)
    : [
        ...dishRows(
          categoryItems.filter((foodItem) => !isLaterThanOutlet(foodItem)),
          'now',
        ),
        ...dishRows(categoryItems.filter(isLaterThanOutlet), 'later'),
      ]),
  { kind: 'footer', key: 'footer' },
];
