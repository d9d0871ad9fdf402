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

/** A menu doesn't say whose it is. */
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

/** Another outlet's dishes leave the screens at once: they could be ordered at the wrong price. */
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
 * Fetches the menu of the selected outlet and tells whether there is one now: a failure keeps what is held of the same
 * outlet, and so does a reply for each part that it lacks.
 */
export const fetchMenu =
  ({ outletId }: { outletId: number }): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!selectMenuOf(getState(), outletId)) dispatch(clearMenu());
    dispatch(actionDispatcher('FETCH_MENU_START'));

    const { claim } = startRun();
    const reply = await getPrefetched<{ menu?: CachedMenu | null }>(ApiEndpoints.fetch_menu(outletId));
    // Whoever has moved on to another outlet has asked for its menu as well.
    if (selectOutletId(getState()) !== outletId) return false;

    const held = selectMenuOf(getState(), outletId);
    const fetched = reply.data?.menu;
    // An older answer may still be in the language before. Where the outlet has no menu yet, it is better than none.
    const isOlder = fetched && !claim();
    if (isOlder && held) return true;
    const menu = fetched ? { ...held, ...fetched } : held;
    if (menu) outletOfMenu.set(menu, outletId);
    // The lists come next: home would draw itself without them for a moment.
    if (menu) dispatch(actionDispatcher('FETCH_CATEGORY_LIST_START'));
    dispatch(actionDispatcher('FETCH_MENU_COMPLETE', menu));
    if (!reply.success || fetched?.offers) {
      const categoryIds = getBogoWithViewCategoryIds(fetched?.offers ?? []);
      dispatch(actionDispatcher('SET_BOGO_WITH_VIEW_CATEGORY_IDS', categoryIds));
      dispatch(setDoNotShowMenuLoadingLoader(false));
    }
    return Boolean(menu);
  };
