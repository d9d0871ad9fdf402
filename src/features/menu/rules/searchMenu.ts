import type { CategoryListEntry } from '@/constants/records/menu';
import type { CategoryDetails, MenuItemView, SubCategoryView } from '@/constants/records/menuViews';
import type { TranslationMap } from '@/constants/records/values';
import type { SearchResultGroup } from '@/store/slices/searchState';
import type { MenuView } from './menuViewFor';

/** What is searched in, with the texts it is found by; none where it has no texts in the language. */
interface Found<Thing> {
  thing: Thing;
  words?: string;
}

interface SearchableCategory extends Found<CategoryDetails> {
  dishes: Found<MenuItemView>[];
  sections: (Found<SubCategoryView> & { dishes: Found<MenuItemView>[] })[];
}

/** Phones write ’ where a menu has ', and some letters of Hindi have two spellings that look the same. */
const spelling = (text: string) =>
  text
    .normalize()
    .toLowerCase()
    .replace(/[‘’‛ʼ′´`]/g, "'")
    .replace(/[“”„‟″]/g, '"');

const wordsOf = (translation: TranslationMap | undefined, languageId: number) => {
  const { title, description } = translation?.[languageId] ?? {};
  return title || description ? spelling(`${title ?? ''}\n${description ?? ''}`) : undefined;
};

/** A category of the view, ready to be searched; nothing where the guest must not see it. */
const searchable = (
  view: MenuView,
  category: CategoryListEntry,
  languageId: number,
): SearchableCategory | undefined => {
  const { categoryDetails, categoryItems, subCategoryItems } = view.detailOf(category);
  if (!categoryDetails || categoryDetails.hidden_for_restaurant) return undefined;
  const withWords = <Thing extends { translation?: TranslationMap }>(thing: Thing): Found<Thing> => ({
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

/** Each category is made ready once for as long as its menu view lasts. */
const ready = new WeakMap<MenuView, Map<CategoryListEntry, SearchableCategory | undefined>>();

export const makeSearchable = (view: MenuView, category: CategoryListEntry, languageId: number) => {
  const categories = ready.get(view) ?? new Map<CategoryListEntry, SearchableCategory | undefined>();
  ready.set(view, categories);
  if (!categories.has(category)) categories.set(category, searchable(view, category, languageId));
  return categories.get(category);
};

const thingsOf = <Thing>(all: Found<Thing>[]) => all.map(({ thing }) => thing);

const hasDishes = ({ searchedCategoryItems, searchedSubCategoryItems }: SearchResultGroup) =>
  searchedCategoryItems.length + searchedSubCategoryItems.length > 0;

const search = (category: SearchableCategory, needle: string): SearchResultGroup[] => {
  const { thing: searchResult, dishes, sections } = category;
  const isFound = ({ words }: Found<unknown>) => Boolean(words?.includes(needle));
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
  // Dishes of the category itself and those of its sections stand apart: whoever shows a group shows one kind.
  return [
    { searchResult, searchedCategoryItems: ownHits, searchedSubCategoryItems: [] },
    { searchResult, searchedCategoryItems: [], searchedSubCategoryItems: sectionHits },
  ].filter(hasDishes);
};

/**
 * The dishes with the text in their title or description, in the order in which the menu shows them. A category that has
 * it itself comes whole.
 */
export const searchMenu = (view: MenuView, text: string, languageId: number): SearchResultGroup[] => {
  const needle = spelling(text);
  return view.categoryList.flatMap((category) => {
    const prepared = makeSearchable(view, category, languageId);
    return prepared ? search(prepared, needle) : [];
  });
};
