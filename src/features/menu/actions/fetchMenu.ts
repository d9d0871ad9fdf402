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
    const reply = await getPrefetched<{ menu?: CachedMenu | null }>(ApiEndpoints.fetch_menu(outletId));
    // The guest has switched to another outlet, whose menu is requested separately.
    if (selectOutletId(getState()) !== outletId) return false;

    const loaded = selectMenuOf(getState(), outletId);
    const fetched = reply.data?.menu;
    // The response to an older request may be in the previous language, so only use it if there is no menu yet.
    const isOlder = fetched && !claim();
    if (isOlder && loaded) return true;
    const menu = fetched ? { ...loaded, ...fetched } : loaded;
    if (menu) outletOfMenu.set(menu, outletId);
    // The category lists are built next. Mark them as loading, so that home never appears without them.
    if (menu) dispatch(actionDispatcher('FETCH_CATEGORY_LIST_START'));
    dispatch(actionDispatcher('FETCH_MENU_COMPLETE', menu));
    if (!reply.success || fetched?.offers) {
      const categoryIds = getBogoWithViewCategoryIds(fetched?.offers ?? []);
      dispatch(actionDispatcher('SET_BOGO_WITH_VIEW_CATEGORY_IDS', categoryIds));
      dispatch(setDoNotShowMenuLoadingLoader(false));
    }
    return Boolean(menu);
  };
