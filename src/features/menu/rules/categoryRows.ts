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
  section?: number;
  /** True for the last dish before another section. */
  isSectionEnd?: boolean;
}

export interface HeadingRow {
  kind: 'heading';
  key: string;
  translation?: TranslationMap;
  section: number;
}

export type CategoryRow = DishRow | HeadingRow | { kind: 'title' | 'chips' | 'footer'; key: string };

const dishRows = (dishes: MenuItemView[], group: string, more?: (index: number) => Partial<DishRow>) =>
  dishes.map((foodItem, index): DishRow => ({
    kind: 'dish',
    key: `${group} ${foodItem.id}`,
    foodItem,
    index,
    ...more?.(index),
  }));

const sectionRows = (sections: SubCategoryView[]): CategoryRow[] =>
  sections.flatMap(({ category_id, translation, items }, section) => {
    const group = `${category_id ?? section}`;
    const isFollowed = section < sections.length - 1;
    const dishes = dishRows(items, group, (index) => ({
      section,
      isSectionEnd: isFollowed && index === items.length - 1,
    }));
    // A single section needs no heading, because the category's title is right above it.
    return sections.length > 1 ? [{ kind: 'heading', key: group, translation, section }, ...dishes] : dishes;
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
