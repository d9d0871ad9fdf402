import { report } from '@/api/report';
import type { MenuItem } from '@/constants/records/menu';
import type { MenuItemView } from '@/constants/records/menuViews';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectMenu, selectSelectedOrderingMode } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import type { MenuView } from '../rules/menuViewFor';
import { currentMenuView } from '../selectors/currentMenuView';
import { showCategoryUnavailable } from './unavailableCategory';
import { waitForPaint } from './waitForPaint';

interface HomeList {
  field: 'featured_items' | 'best_selling_items';
  title: string;
  /** Reported as an error if the menu has no such list. */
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

/** Builds one of home's lists for the selected ordering mode. Tells the guest if none of its dishes can be shown. */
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
      // The tab for paying bills never has dishes.
      else if (cards.length === 0 && !selectSelectedOrderingMode(getState())?.isStatic) showCategoryUnavailable(title);
    } catch (error) {
      report('filterFeaturedItems:exception', error);
      dispatch(list.fail());
    }
  };

/** Some callers pass this, but it has no effect. */
type Caller = { searchInMenu?: unknown };

export const filterFeaturedItemsDetail = (_?: Caller) => buildHomeList(featured);
export const filterBestSellerItemsDetail = (_?: Caller) => buildHomeList(bestSellers);

/** Updates home's dishes without a loading state or messages, because another screen may cover home. */
export const refreshHomeItems =
  (view: MenuView | undefined): AppThunk =>
  (dispatch, getState) => {
    for (const list of [featured, bestSellers]) {
      dispatch(list.store(view?.homeCardsOf(itemsOf(list, getState())) ?? []));
    }
  };
