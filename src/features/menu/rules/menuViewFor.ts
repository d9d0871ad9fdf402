import { memoize } from 'es-toolkit/function/memoize';
import type { CachedMenu, MenuItem } from '@/constants/records/menu';
import type { CategoryDetails, CategoryDetailView, SubCategoryView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { byAvailability, isAvailableNow } from './byAvailability';
import { categoryLists, isSectionShown } from './categoryLists';
import { homeCards } from './homeCards';
import type { ModeTab } from './inMode';
import { type AnyCategory, menuDishes } from './menuDishes';
import { idKey } from './menuIndex';
import { inSequence, menuMode } from './menuMode';
import { hoursKeyOf } from './sharedHours';

interface ViewParams {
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

/** False for sections whose dishes are all unavailable now. Those are listed last. */
const isServing = ({ items }: SubCategoryView) => items.length === 0 || items.some(isAvailableNow);

const buildView = ({ menu, tab, languageId, isBestSellingFirst, now }: ViewParams) => {
  const mode = menuMode(menu, tab, now);
  const lists = categoryLists(mode, menu, isBestSellingFirst);
  const categories = new Map(
    lists.menuCategoryList
      .flatMap((category): AnyCategory[] => [category, ...category.subCategoryItemsWithAvailabilityTimeSlots])
      .map((category) => [idKey(category.category_id), category]),
  );
  const { findDish, dishesOf } = menuDishes(mode, [...categories.values()], languageId);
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
    /** Home's cards for one of the menu's lists, such as the featured dishes. */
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

    /** True if the same hours and offers apply at the later time. */
    isSameAt: (later: Date) => mode.hours.isSameAt(later) && mode.offers.isSameAt(later),
  };
};

export type MenuView = ReturnType<typeof buildView>;

let latest: { params: ViewParams; view: MenuView } | undefined;

const areSameParams = (one: ViewParams, other: ViewParams) =>
  one.menu === other.menu &&
  one.languageId === other.languageId &&
  one.isBestSellingFirst === other.isBestSellingFirst &&
  one.tab.orderingModeId === other.tab.orderingModeId &&
  hoursKeyOf(one.tab) === hoursKeyOf(other.tab);

const findReadyView = (params: ViewParams) =>
  latest && areSameParams(params, latest.params) && latest.view.isSameAt(params.now) ? latest.view : undefined;

/** True if `menuViewFor` can return the latest view instead of building a new one. */
export const isMenuViewReady = (params: ViewParams) => Boolean(findReadyView(params));

/**
 * The menu as the guest can order from it now. Dishes are only built when they are first needed. Returns the same view,
 * with the same records, until something changes.
 */
export const menuViewFor = (params: ViewParams): MenuView => {
  const readyView = findReadyView(params);
  if (readyView) return readyView;
  const view = buildView(params);
  latest = { params, view };
  return view;
};
