import { ApiEndpoints } from '@/api/endpoints';
import { orderedRuns } from '@/api/orderedRuns';
import { getPrefetched } from '@/api/prefetch';
import { BOGO_WITH_VIEW_OFFER } from '@/constants/appConstants';
import type { CachedMenu, MenuOffer } from '@/constants/records/menu';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setDoNotShowMenuLoadingLoader } from '@/store/setters/application';
import { selectMenu, selectOutletId } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

/** Needed because a menu record doesn't say which outlet it belongs to. */
const outletOfMenu = new WeakMap<CachedMenu, number>();

const selectMenuOf = (state: RootState, outletId: number) => {
  const menu = selectMenu(state);
  return menu && outletOfMenu.get(menu) === outletId ? menu : undefined;
};

const getBogoWithViewCategoryIds = (offers: MenuOffer[]) =>
  Object.fromEntries(
    offers.flatMap(({ offer_type, coupled_categories, apply_on_addon }) => {
      const category = coupled_categories?.[0];
      return offer_type === BOGO_WITH_VIEW_OFFER && category ? [[category.primary_category_id, apply_on_addon]] : [];
    }),
  );

/** Clears the previous outlet's menu at once, because its dishes could be ordered at the wrong price. */
const clearMenu = (): AppThunk => (dispatch) => {
  const noDetail = { categoryDetails: null, categoryItems: [], subCategoryItems: [] };
  dispatch(actionDispatcher('FETCH_MENU_COMPLETE'));
  dispatch(actionDispatcher('SET_BOGO_WITH_VIEW_CATEGORY_IDS', {}));
  dispatch(actionDispatcher('FETCH_CATEGORY_LIST_COMPLETE'));
  dispatch(actionDispatcher('FETCH_CATEGORY_DETAIL_COMPLETE', noDetail));
  dispatch(setDoNotShowMenuLoadingLoader(false));
};

/** Also marks the category lists as loading, because they are built next and home must not appear without them. */
const storeMenu =
  (menu: CachedMenu | undefined, outletId: number): AppThunk =>
  (dispatch) => {
    if (menu) {
      outletOfMenu.set(menu, outletId);
      dispatch(actionDispatcher('FETCH_CATEGORY_LIST_START'));
    }
    dispatch(actionDispatcher('FETCH_MENU_COMPLETE', menu));
  };

const startRun = orderedRuns();

/**
 * Resolves to true if the outlet has a menu afterwards. If the request fails, or the response lacks some parts, keeps
 * what is already loaded for the same outlet.
 */
export const fetchMenu =
  ({ outletId }: { outletId: number }): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!selectMenuOf(getState(), outletId)) dispatch(clearMenu());
    dispatch(actionDispatcher('FETCH_MENU_START'));

    const { claim } = startRun();
    const response = await getPrefetched<{ menu?: CachedMenu | null }>(ApiEndpoints.fetch_menu(outletId));
    // The guest has switched to another outlet, whose menu is requested separately.
    if (selectOutletId(getState()) !== outletId) return false;

    const currentMenu = selectMenuOf(getState(), outletId);
    const newMenu = response.data?.menu;
    // The response to an older request may be in the previous language, so only use it if there is no menu yet.
    const isOutdated = newMenu && !claim();
    if (isOutdated && currentMenu) return true;

    const menu = newMenu ? { ...currentMenu, ...newMenu } : currentMenu;
    dispatch(storeMenu(menu, outletId));
    // A failed request clears the "buy one, get one" categories. If only the list of offers is missing, they stay.
    const offers = response.success ? newMenu?.offers : [];
    if (offers) {
      dispatch(actionDispatcher('SET_BOGO_WITH_VIEW_CATEGORY_IDS', getBogoWithViewCategoryIds(offers)));
      dispatch(setDoNotShowMenuLoadingLoader(false));
    }
    return Boolean(menu);
  };
