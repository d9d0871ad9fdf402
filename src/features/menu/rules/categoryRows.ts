import { partition } from 'es-toolkit/array/partition';
import type { MenuItemView, SubCategoryView } from '@/constants/records/menuViews';
import type { TimingAvailability } from '@/constants/records/outlet';
import type { TranslationMap } from '@/constants/records/values';
import { checkIsItemIsNotAvailableWhenOutletIsOn } from './checkIsItemIsNotAvailableWhenOutletIsOn';

export interface DishRow {
  kind: 'dish';
  key: string;
  foodItem: MenuItemView;
  /** The dish's position in its section. There is no line above the first dish. */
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

interface OtherRow {
  kind: 'title' | 'chips' | 'footer';
  key: string;
  sectionIndex?: undefined;
}

export type CategoryRow = DishRow | HeadingRow | OtherRow;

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
  /** When the outlet opens next. Only set if it is closed. */
  nextOpening?: TimingAvailability;
}

/** If dishes won't be available yet when the closed outlet opens, lists them last, like a separate section. */
const rowsWithoutSections = ({ categoryItems, nextOpening }: OpenCategory): CategoryRow[] => {
  if (!nextOpening) return dishRows(categoryItems, 'now');
  const isAvailableLater = (foodItem: MenuItemView) =>
    Boolean(
      checkIsItemIsNotAvailableWhenOutletIsOn({ outletTimingAvailability: nextOpening, foodItem, isOutletOff: true }),
    );
  const [later, now] = partition(categoryItems, isAvailableLater);
  return [...dishRows(now, 'now'), ...dishRows(later, 'later')];
};

/** All rows of the category screen. If the category has sections, only their dishes are listed. */
export const categoryRows = (category: OpenCategory): CategoryRow[] => {
  const { subCategoryItems: sections } = category;
  const chips: CategoryRow[] = sections.length > 1 ? [{ kind: 'chips', key: 'chips' }] : [];
  const dishes = sections.length > 0 ? sectionRows(sections) : rowsWithoutSections(category);
  return [{ kind: 'title', key: 'title' }, ...chips, ...dishes, { kind: 'footer', key: 'footer' }];
};
