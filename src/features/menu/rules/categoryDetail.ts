import { partition } from 'es-toolkit/array/partition';
import type { ClubMembership } from '@/constants/records/customer';
import type { CategoryDetails, CategoryDetailView, MenuItemView, SubCategoryView } from '@/constants/records/menuViews';
import { byAvailability, isAvailableNow } from './byAvailability';
import type { AnyCategory } from './categoryDishes';
import { isSectionShown } from './categoryLists';
import { inSequence } from './inSequence';

interface DetailSource {
  /** Returns the dishes of a category or section in any order. */
  dishesOf: (category: AnyCategory) => MenuItemView[];
  clubMembership: ClubMembership | null;
}

const detailsOf = (category: AnyCategory, { clubMembership }: DetailSource): CategoryDetails => ({
  translation: category.translation,
  category_id: category.category_id,
  theme: category.theme,
  display_sequence: category.display_sequence,
  hidden_for_outlet: category.hidden_for_outlet,
  hidden_for_restaurant: category.hidden_for_restaurant,
  is_exclusive: category.is_exclusive,
  clubMembership,
});

const itemsOf = (category: AnyCategory, { dishesOf }: DetailSource) => byAvailability(inSequence(dishesOf(category)));

const shownSectionsOf = (category: AnyCategory) => {
  // A section has no sections of its own.
  if (!('subCategoryItemsWithAvailabilityTimeSlots' in category)) return [];
  return category.subCategoryItemsWithAvailabilityTimeSlots.filter(isSectionShown);
};

/** False if a section has dishes, but none of them is available now. */
const isServing = ({ items }: SubCategoryView) => items.length === 0 || items.some(isAvailableNow);

/** What the category screen shows for a category or section. Sections whose dishes are all unavailable come last. */
export const categoryDetail = (category: AnyCategory, source: DetailSource): CategoryDetailView => {
  const sections = shownSectionsOf(category).map((section) => ({
    ...detailsOf(section, source),
    items: itemsOf(section, source),
  }));
  const [serving, closed] = partition(sections, isServing);
  return {
    categoryDetails: detailsOf(category, source),
    categoryItems: itemsOf(category, source),
    subCategoryItems: [...serving, ...closed],
    clubMembership: source.clubMembership,
  };
};
