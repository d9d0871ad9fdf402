import type { MenuItemView, SubCategoryView } from '@/constants/records/menuViews';
import type { TranslationMap } from '@/constants/records/values';

export interface DishRow {
  kind: 'dish';
  key: string;
  foodItem: MenuItemView;
  /** Its place in its section, or among the dishes that a closed outlet opens with. */
  index: number;
  section?: number;
  /** The last one before another section. */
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
    // A single section needs no name: the category's stands above it.
    return sections.length > 1 ? [{ kind: 'heading', key: group, translation, section }, ...dishes] : dishes;
  });

interface OpenCategory {
  categoryItems: MenuItemView[];
  subCategoryItems: SubCategoryView[];
  /** Whether a closed outlet opens without the dish. */
  isLaterThanOutlet: (foodItem: MenuItemView) => boolean;
}

/** All that the list of a category shows, from top to bottom. Its own dishes give way to those of its sections. */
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
