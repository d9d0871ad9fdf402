import { report } from '@/api/report';
import type { MenuItem } from '@/constants/records/menu';
import type { MenuItemView } from '@/constants/records/menuViews';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectMenu, selectSelectedOrderingMode } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import type { MenuView } from '../rules/menuViewFor';
import { currentMenuView } from '../selectors/currentMenuView';
import { tellCategoryIsMissing } from './lostCategory';
import { waitForPaint } from './waitForPaint';

interface HomeList {
  field: 'featured_items' | 'best_selling_items';
  title: string;
  /** What the crash reporter hears when the menu has no such list. */
  missing: [tag: string, message: string];
  start: () => { type: string };
  store: (items: MenuItemView[]) => { type: string };
  fail: () => { type: string };
}

const featured: HomeList = {
  field: 'featured_items',
  title: 'Featured Items',
  missing: ['filterFeaturedItems:noFeaturedItems', 'No featured items found in menu'],
  start: () => actionDispatcher('FETCH_FEATURED_ITEMS_START'),
  store: (featured_items) => actionDispatcher('FETCH_FEATURED_ITEMS_SUCCESS', { featured_items }),
  fail: () => actionDispatcher('FETCH_FEATURED_ITEMS_FAILURE', { featured_items: [] }),
};

const bestSellers: HomeList = {
  field: 'best_selling_items',
  title: 'Best Seller Items',
  missing: ['filterFeaturedItems:nobestSellerItems', 'No bestSellerItems items found in menu'],
  start: () => actionDispatcher('FETCH_BEST_SEELER_ITEMS_START'),
  store: (bestSellerItems) => actionDispatcher('FETCH_BEST_SEELER_ITEMS_SUCCESS', { bestSellerItems }),
  fail: () => actionDispatcher('FETCH_BEST_SEELER_ITEMS_FAILURE', { bestSellerItems: [] }),
};

const noItems: MenuItem[] = [];
const itemsOf = ({ field }: HomeList, state: RootState) => selectMenu(state)?.[field] ?? noItems;

/** Builds one of the home screen's lists of dishes for the selected ordering mode. */
const buildHomeList =
  (list: HomeList): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { title, missing } = list;
    const [tag, message] = missing;
    dispatch(list.start());
    try {
      await waitForPaint(getState());
      const items = itemsOf(list, getState());
      const cards = items.length > 0 ? (currentMenuView(getState())?.homeCardsOf(items) ?? []) : [];
      dispatch(list.store(cards));
      if (items.length === 0) report(tag, new Error(message));
      // Where bills are paid nobody looks for dishes.
      else if (cards.length === 0 && !selectSelectedOrderingMode(getState())?.isStatic) tellCategoryIsMissing(title);
    } catch (error) {
      report('filterFeaturedItems:exception', error);
      dispatch(list.fail());
    }
  };

/** Callers name where they come from; it makes no difference. */
type Caller = { searchInMenu?: unknown };

export const filterFeaturedItemsDetail = (_?: Caller) => buildHomeList(featured);
export const filterBestSellerItemsDetail = (_?: Caller) => buildHomeList(bestSellers);

/** Home stays below other screens: its lists follow each change of the menu and of the ordering mode, without a word. */
export const refreshHomeItems =
  (view: MenuView | undefined): AppThunk =>
  (dispatch, getState) => {
    for (const list of [featured, bestSellers]) {
      dispatch(list.store(view?.homeCardsOf(itemsOf(list, getState())) ?? []));
    }
  };
