import { memoize } from 'es-toolkit/function/memoize';
import type { CachedMenu, CategoryListEntry, MenuItem } from '@/constants/records/menu';
import type { CategoryDetailView, MenuItemView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import type { FindDish } from '@/features/cart/rules/foldServerLines';
import { categoryDetail } from './categoryDetail';
import { withSections } from './categoryDishes';
import { categoryLists } from './categoryLists';
import { homeCards } from './homeCards';
import type { ModeTab } from './inMode';
import { menuDishes } from './menuDishes';
import { idKey } from './menuIndex';
import { menuInMode } from './menuInMode';

export interface MenuViewParams {
  menu: CachedMenu;
  tab: ModeTab;
  languageId: number;
  isBestSellingFirst: boolean;
  now: Date;
}

/** The menu in one ordering mode at a certain time, as the screens show it. */
export interface MenuView {
  /** The categories that guests see. */
  categoryList: CategoryListEntry[];
  /** Also contains hidden categories, so that they can be opened by id. */
  menuCategoryList: CategoryListEntry[];
  /** Finds a dish in the given category or, if that doesn't have it, in the first one that does. */
  findDish: FindDish;
  /** What the category screen shows for a category or section. */
  detailOf: (category: { category_id: ServerId }) => CategoryDetailView;
  /** Home's cards for one of the menu's lists, such as the featured dishes. */
  homeCardsOf: (items: MenuItem[]) => MenuItemView[];
  /** True if the same dishes and offers are available at a later time, so that the view can still be used. */
  isValidAt: (later: Date) => boolean;
}

const noDetail: CategoryDetailView = {
  categoryDetails: null,
  categoryItems: [],
  subCategoryItems: [],
  clubMembership: null,
};

/** Builds the category lists at once, but dishes only when they are first needed. Keeps everything that it builds. */
export const buildMenuView = (params: MenuViewParams): MenuView => {
  const menu = menuInMode(params.menu, params.tab, params.now);
  const { menuCategoryList, categoryList } = categoryLists(menu, params.isBestSellingFirst);
  const categoriesById = new Map(
    withSections(menuCategoryList).map((category) => [idKey(category.category_id), category]),
  );
  const { findDish, dishesOf } = menuDishes(menu, [...categoriesById.values()], params.languageId);

  const clubMembership = params.menu.club_membership ?? null;
  const detailOfId = memoize((id: ReturnType<typeof idKey>) => {
    const category = categoriesById.get(id);
    return category ? categoryDetail(category, { dishesOf, clubMembership }) : noDetail;
  });

  return {
    categoryList,
    menuCategoryList,
    findDish,
    detailOf: ({ category_id }) => detailOfId(idKey(category_id)),
    homeCardsOf: memoize((items: MenuItem[]) => homeCards(menu, items, findDish)),
    isValidAt: (later) => menu.hours.isSameAt(later) && menu.offers.isSameAt(later),
  };
};
