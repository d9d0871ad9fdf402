import { report } from '@/api/report';
import type { MenuItem } from '@/constants/records/menu';
import type { MenuItemView } from '@/constants/records/menuViews';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectMenu, selectSelectedOrderingMode } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import type { MenuView } from '../rules/buildMenuView';
import { currentMenuView } from '../selectors/currentMenuView';
import { showCategoryUnavailable } from './categoryScreen';
import { waitForPaint } from './waitForPaint';

interface HomeList {
  field: 'featured_items' | 'best_selling_items';
  title: string;
  /** Reported if the menu has no such list. */
  missingError: { tag: string; message: string };
  startLoading: () => { type: string };
  storeDishes: (dishes: MenuItemView[]) => { type: string };
  storeFailure: () => { type: string };
}

const featured: HomeList = {
  field: 'featured_items',
  title: 'Featured Items',
  missingError: { tag: 'filterFeaturedItems:noFeaturedItems', message: 'No featured items found in menu' },
  startLoading: () => actionDispatcher('FETCH_FEATURED_ITEMS_START'),
  storeDishes: (featured_items) => actionDispatcher('FETCH_FEATURED_ITEMS_SUCCESS', { featured_items }),
  storeFailure: () => actionDispatcher('FETCH_FEATURED_ITEMS_FAILURE', { featured_items: [] }),
};

const bestSellers: HomeList = {
  field: 'best_selling_items',
  title: 'Best Seller Items',
  missingError: { tag: 'filterFeaturedItems:nobestSellerItems', message: 'No bestSellerItems items found in menu' },
  startLoading: () => actionDispatcher('FETCH_BEST_SEELER_ITEMS_START'),
  storeDishes: (bestSellerItems) => actionDispatcher('FETCH_BEST_SEELER_ITEMS_SUCCESS', { bestSellerItems }),
  storeFailure: () => actionDispatcher('FETCH_BEST_SEELER_ITEMS_FAILURE', { bestSellerItems: [] }),
};

const noItems: MenuItem[] = [];
const itemsOf = ({ field }: HomeList, state: RootState) => selectMenu(state)?.[field] ?? noItems;

/** Builds one of home's lists for the selected ordering mode. Tells the guest if none of its dishes can be shown. */
const buildHomeList =
  (list: HomeList): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(list.startLoading());
    try {
      await waitForPaint(getState());
      const items = itemsOf(list, getState());
      if (items.length === 0) {
        dispatch(list.storeDishes([]));
        report(list.missingError.tag, new Error(list.missingError.message));
        return;
      }
      const dishes = currentMenuView(getState())?.homeCardsOf(items) ?? [];
      dispatch(list.storeDishes(dishes));
      // The tab for paying bills never has dishes.
      const isBillTab = selectSelectedOrderingMode(getState())?.isStatic;
      if (dishes.length === 0 && !isBillTab) showCategoryUnavailable(list.title);
    } catch (error) {
      report('filterFeaturedItems:exception', error);
      dispatch(list.storeFailure());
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
      dispatch(list.storeDishes(view?.homeCardsOf(itemsOf(list, getState())) ?? []));
    }
  };
