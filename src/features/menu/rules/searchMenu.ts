import type { CategoryListEntry } from '@/constants/records/menu';
import type { CategoryDetails, MenuItemView, SubCategoryView } from '@/constants/records/menuViews';
import type { TranslationMap } from '@/constants/records/values';
import type { SearchResultGroup } from '@/store/slices/searchState';
import type { MenuView } from './buildMenuView';

/** A dish, section or category. `text` is missing if there is no title or description in the guest's language. */
interface Searchable<Entry> {
  entry: Entry;
  text?: string;
}

interface SearchableCategory extends Searchable<CategoryDetails> {
  dishes: Searchable<MenuItemView>[];
  sections: (Searchable<SubCategoryView> & { dishes: Searchable<MenuItemView>[] })[];
}

/** Phones type ’ where a menu has ', and some Hindi letters can be encoded in two ways. */
const normalise = (text: string) =>
  text
    .normalize()
    .toLowerCase()
    .replace(/[‘’‛ʼ′´`]/g, "'")
    .replace(/[“”„‟″]/g, '"');

const textOf = (translation: TranslationMap | undefined, languageId: number) => {
  const { title, description } = translation?.[languageId] ?? {};
  return title || description ? normalise(`${title ?? ''}\n${description ?? ''}`) : undefined;
};

const prepareCategory = (
  view: MenuView,
  category: CategoryListEntry,
  languageId: number,
): SearchableCategory | undefined => {
  const { categoryDetails, categoryItems, subCategoryItems } = view.detailOf(category);
  if (!categoryDetails || categoryDetails.hidden_for_restaurant) return undefined;
  const searchable = <Entry extends { translation?: TranslationMap }>(entry: Entry): Searchable<Entry> => ({
    entry,
    text: textOf(entry.translation, languageId),
  });
  return {
    ...searchable(categoryDetails),
    dishes: categoryItems.map(searchable),
    sections: subCategoryItems
      .filter(({ hidden_for_restaurant }) => !hidden_for_restaurant)
      .map((section) => ({ ...searchable(section), dishes: section.items.map(searchable) })),
  };
};

/** Never outdated, because each menu view has its own category records, and each language its own menu view. */
const preparedCategories = new WeakMap<CategoryListEntry, SearchableCategory | undefined>();

/** Prepares a category for the search, but only once. Returns `undefined` if it is hidden from guests. */
export const makeSearchable = (view: MenuView, category: CategoryListEntry, languageId: number) => {
  if (!preparedCategories.has(category)) {
    preparedCategories.set(category, prepareCategory(view, category, languageId));
  }
  return preparedCategories.get(category);
};

const entriesOf = <Entry>(all: Searchable<Entry>[]) => all.map(({ entry }) => entry);

const hasDishes = ({ searchedCategoryItems, searchedSubCategoryItems }: SearchResultGroup) =>
  searchedCategoryItems.length + searchedSubCategoryItems.length > 0;

const searchCategory = (category: SearchableCategory, needle: string): SearchResultGroup[] => {
  const { entry: searchResult, dishes, sections } = category;
  const isFound = ({ text }: Searchable<unknown>) => Boolean(text?.includes(needle));
  if (isFound(category)) {
    const searchedSubCategoryItems = entriesOf<SubCategoryView>(sections);
    return [{ searchResult, searchedCategoryItems: entriesOf(dishes), searchedSubCategoryItems }];
  }
  const ownHits = entriesOf(dishes.filter(isFound));
  const sectionHits = sections.flatMap((section) => {
    if (isFound(section)) return [section.entry];
    const items = entriesOf(section.dishes.filter(isFound));
    return items.length > 0 ? [{ ...section.entry, items }] : [];
  });
  // Separate the category's own dishes from those of its sections, because `searchRows` only shows one kind per group.
  return [
    { searchResult, searchedCategoryItems: ownHits, searchedSubCategoryItems: [] },
    { searchResult, searchedCategoryItems: [], searchedSubCategoryItems: sectionHits },
  ];
};

/**
 * Finds dishes whose title or description contains the text, in menu order. If a category or section contains the text
 * in its own title or description, returns all its dishes.
 */
export const searchMenu = (view: MenuView, text: string, languageId: number): SearchResultGroup[] => {
  const needle = normalise(text);
  const groups = view.categoryList.flatMap((category) => {
    const searchable = makeSearchable(view, category, languageId);
    return searchable ? searchCategory(searchable, needle) : [];
  });
  return groups.filter(hasDishes);
};
