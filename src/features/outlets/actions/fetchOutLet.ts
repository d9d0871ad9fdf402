import type { Outlet } from '@/constants/records/outlet';
import { fetchOffersCount } from '@/features/offers/actions/fetchOffersCount';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { applyOutletChanges } from './applyOutletChanges';
import { type OutletListQuery, queryOutlets } from './fetchOutLetList';
import { handleErrorWhilefetchingTableOutlet as leaveTable } from './handleErrorWhilefetchingTableOutlet';
import { loadOutletContent } from './loadOutletContent';
import {
  hideOutletSearch,
  type OutletChange,
  type OutletRun,
  showOutletSearch,
  startOutletRun,
  startReloadRun,
} from './outletRuns';
import { setNearestStore } from './setNearestStore';

interface SearchOptions extends OutletListQuery {
  /** Selects the first outlet of the response instead of keeping the current one. */
  isSetNearestOutlet?: boolean;
}

interface Options extends SearchOptions {
  /** Set if the guest changes outlets from the cart. They keep their ordering mode, and the cart is updated. */
  isUpdateCartOnChangeOutlet?: boolean;
}

export type OutletSearch = Promise<Outlet[] | null | undefined>;

/** Queries outlets to select from, and shows the loading state. Resolves to `undefined` if the request fails. */
export const searchOutlets =
  ({ isSetNearestOutlet, ...query }: SearchOptions): AppThunk<OutletSearch> =>
  async (dispatch, getState) => {
    dispatch(showOutletSearch());
    const request = queryOutlets(query);
    // Guests who are logged in stay at their table, because they may have an open session there.
    if (isSetNearestOutlet && !selectIsLoggedIn(getState())) void dispatch(leaveTable());
    return (await request).data?.outlets;
  };

/** Stores a late response. Only updates the selected outlet, and never selects another one. */
const applyLateList =
  (search: OutletSearch, run: OutletRun): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outletList = await search;
    if (!outletList || run.isOvertaken()) return;
    dispatch(actionDispatcher('FETCH_OUTLET_LIST_COMPLETE', outletList));
    const selected = outletList.find(({ outlet_id }) => outlet_id === selectOutletId(getState()));
    if (selected) dispatch(applyOutletChanges(selected));
  };

/**
 * Reloads the outlets, for example after the language has changed. The selected outlet only changes if the new list
 * doesn't contain it. If the list takes too long, the guest continues without it.
 */
const reloadSelectedOutlet =
  (search: OutletSearch): AppThunk<Promise<OutletChange>> =>
  async (dispatch) => {
    const run = startReloadRun();
    const outletList = await waitAtMost(search);
    if (outletList) return dispatch(setNearestStore({ outletList, run }));
    void dispatch(applyLateList(search, run));
    dispatch(hideOutletSearch());
    void dispatch(fetchOffersCount());
    return { menuLoaded: dispatch(loadOutletContent()) };
  };

/** Fetches outlets and selects one of them. Resolves once it is selected, even if its menu is still loading. */
export const fetchOutLet =
  ({ isUpdateCartOnChangeOutlet, ...query }: Options = {}): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const { isSetNearestOutlet } = query;
    const search = dispatch(searchOutlets(query));
    const isReload = !isSetNearestOutlet && selectOutletId(getState()) !== undefined;
    if (isReload) return dispatch(reloadSelectedOutlet(search));
    const run = startOutletRun();
    return dispatch(
      setNearestStore({
        outletList: await search,
        isSetNearestOutlet,
        isUpdateCartOnChangeOutlet,
        doNotUpdateSelectedOrderingMode: isUpdateCartOnChangeOutlet,
        run,
      }),
    );
  };
