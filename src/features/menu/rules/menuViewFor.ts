import { memoize } from 'es-toolkit/function/memoize';
import type { CachedMenu, MenuItem } from '@/constants/records/menu';
import type { CategoryDetails, CategoryDetailView, SubCategoryView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { byAvailability, isAvailableNow } from './byAvailability';
import { categoryLists, isSectionShown } from './categoryLists';
import { type AnyCategory, dishShelves } from './dishShelves';
import { homeCards } from './homeCards';
import type { ModeTab } from './inMode';
import { idKey } from './menuIndex';
import { inSequence, menuMode } from './menuMode';
import { hoursKeyOf } from './sharedHours';

interface Question {
  menu: CachedMenu;
  tab: ModeTab;
  languageId: number;
  isBestSellingFirst: boolean;
  now: Date;
}

const noDetail: CategoryDetailView = {
  categoryDetails: null,
  categoryItems: [],
  subCategoryItems: [],
  clubMembership: null,
};

/** A section whose dishes all come later or are sold out stands behind the others. */
const isServing = ({ items }: SubCategoryView) => items.length === 0 || items.some(isAvailableNow);

const buildView = ({ menu, tab, languageId, isBestSellingFirst, now }: Question) => {
  const mode = menuMode(menu, tab, now);
  const lists = categoryLists(mode, menu, isBestSellingFirst);
  const categories = new Map(
    lists.menuCategoryList
      .flatMap((category): AnyCategory[] => [category, ...category.subCategoryItemsWithAvailabilityTimeSlots])
      .map((category) => [idKey(category.category_id), category]),
  );
  const { findDish, dishesOf } = dishShelves(mode, [...categories.values()], languageId);
  const clubMembership = menu.club_membership ?? null;

  const describe = (category: AnyCategory): CategoryDetails => ({
    translation: category.translation,
    category_id: category.category_id,
    theme: category.theme,
    display_sequence: category.display_sequence,
    hidden_for_outlet: category.hidden_for_outlet,
    hidden_for_restaurant: category.hidden_for_restaurant,
    is_exclusive: category.is_exclusive,
    clubMembership,
  });

  const itemsOf = (category: AnyCategory) => byAvailability(inSequence(dishesOf(category)));

  const sectionsOf = (category: AnyCategory): SubCategoryView[] => {
    if (!('subCategoryItemsWithAvailabilityTimeSlots' in category)) return [];
    const sections = category.subCategoryItemsWithAvailabilityTimeSlots
      .filter(isSectionShown)
      .map((section) => ({ ...describe(section), items: itemsOf(section) }));
    return [...sections.filter(isServing), ...sections.filter((section) => !isServing(section))];
  };

  const details = new Map<AnyCategory, CategoryDetailView>();

  return {
    ...lists,
    findDish,
    /** The cards of the home screen for a list of the menu. */
    homeCardsOf: memoize((items: MenuItem[]) => homeCards(mode, items, findDish)),

    detailOf({ category_id }: { category_id: ServerId }): CategoryDetailView {
      const category = categories.get(idKey(category_id));
      if (!category) return noDetail;
      const detail = details.get(category) ?? {
        categoryDetails: describe(category),
        categoryItems: itemsOf(category),
        subCategoryItems: sectionsOf(category),
        clubMembership,
      };
      details.set(category, detail);
      return detail;
    },

    /** Whether nothing has opened, closed, begun or ended since. */
    isSameAt: (later: Date) => mode.hours.isSameAt(later) && mode.offers.isSameAt(later),
  };
};

export type MenuView = ReturnType<typeof buildView>;

let latest: { question: Question; view: MenuView } | undefined;

const isAnswered = (question: Question, by: Question) =>
  question.menu === by.menu &&
  question.languageId === by.languageId &&
  question.isBestSellingFirst === by.isBestSellingFirst &&
  question.tab.orderingModeId === by.tab.orderingModeId &&
  hoursKeyOf(question.tab) === hoursKeyOf(by.tab);

const findReadyView = (question: Question) =>
  latest && isAnswered(question, latest.question) && latest.view.isSameAt(question.now) ? latest.view : undefined;

/** Whether the next question is answered without working the menu out anew. */
export const isMenuViewReady = (question: Question) => Boolean(findReadyView(question));

/**
 * The menu as the guest can order from it now: lists of categories, and each dish and category when it is asked for. As
 * long as nothing changes it is the same view, and every dish in it the same record.
 */
export const menuViewFor = (question: Question): MenuView => {
  const view = findReadyView(question) ?? buildView(question);
  if (latest?.view !== view) latest = { question, view };
  return view;
};
