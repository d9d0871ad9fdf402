import type { CategoryListEntry } from '@/constants/records/menu';
import type { CategoryDetails, MenuItemView, SubCategoryView } from '@/constants/records/menuViews';
import type { TranslationMap } from '@/constants/records/values';
import type { SearchResultGroup } from '@/store/slices/searchState';
import type { MenuView } from './menuViewFor';

/** A dish, section or category. `words` is missing if it has no text in the guest's language. */
interface Searchable<Thing> {
  thing: Thing;
  words?: string;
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

const wordsOf = (translation: TranslationMap | undefined, languageId: number) => {
  const { title, description } = translation?.[languageId] ?? {};
  return title || description ? normalise(`${title ?? ''}\n${description ?? ''}`) : undefined;
};

/** Returns `undefined` if the category is hidden from guests. */
const prepareCategory = (
  view: MenuView,
  category: CategoryListEntry,
  languageId: number,
): SearchableCategory | undefined => {
  const { categoryDetails, categoryItems, subCategoryItems } = view.detailOf(category);
  if (!categoryDetails || categoryDetails.hidden_for_restaurant) return undefined;
  const withWords = <Thing extends { translation?: TranslationMap }>(thing: Thing): Searchable<Thing> => ({
    thing,
    words: wordsOf(thing.translation, languageId),
  });
  return {
    ...withWords(categoryDetails),
    dishes: categoryItems.map(withWords),
    sections: subCategoryItems
      .filter(({ hidden_for_restaurant }) => !hidden_for_restaurant)
      .map((section) => ({ ...withWords(section), dishes: section.items.map(withWords) })),
  };
};

const preparedCategories = new WeakMap<MenuView, Map<CategoryListEntry, SearchableCategory | undefined>>();

export const makeSearchable = (view: MenuView, category: CategoryListEntry, languageId: number) => {
  const categories = preparedCategories.get(view) ?? new Map<CategoryListEntry, SearchableCategory | undefined>();
  preparedCategories.set(view, categories);
  if (!categories.has(category)) categories.set(category, prepareCategory(view, category, languageId));
  return categories.get(category);
};

const thingsOf = <Thing>(all: Searchable<Thing>[]) => all.map(({ thing }) => thing);

const hasDishes = ({ searchedCategoryItems, searchedSubCategoryItems }: SearchResultGroup) =>
  searchedCategoryItems.length + searchedSubCategoryItems.length > 0;

const search = (category: SearchableCategory, needle: string): SearchResultGroup[] => {
  const { thing: searchResult, dishes, sections } = category;
  const isFound = ({ words }: Searchable<unknown>) => Boolean(words?.includes(needle));
  if (isFound(category)) {
    const whole = {
      searchResult,
      searchedCategoryItems: thingsOf(dishes),
      searchedSubCategoryItems: thingsOf<SubCategoryView>(sections),
    };
    return [whole].filter(hasDishes);
  }
  const ownHits = thingsOf(dishes.filter(isFound));
  const sectionHits = sections.flatMap((section) => {
    if (isFound(section)) return [section.thing];
    const items = thingsOf(section.dishes.filter(isFound));
    return items.length > 0 ? [{ ...section.thing, items }] : [];
  });
  // Separate the category's own dishes from those of its sections, because `searchRows` only shows one kind per group.
  return [
    { searchResult, searchedCategoryItems: ownHits, searchedSubCategoryItems: [] },
    { searchResult, searchedCategoryItems: [], searchedSubCategoryItems: sectionHits },
  ].filter(hasDishes);
};

/**
 * Finds dishes whose title or description contains the text, in menu order. If a category or section contains the text
 * in its own title or description, returns all its dishes.
 */
export const searchMenu = (view: MenuView, text: string, languageId: number): SearchResultGroup[] => {
  const needle = normalise(text);
  return view.categoryList.flatMap((category) => {
    const prepared = makeSearchable(view, category, languageId);
    return prepared ? search(prepared, needle) : [];
  });
};
