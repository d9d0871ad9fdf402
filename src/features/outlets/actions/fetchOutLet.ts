import type { Outlet } from '@/constants/records/outlet';
import { fetchOffersCount } from '@/features/offers/actions/fetchOffersCount';
import { waitAtMost } from '@/shell/waitAtMost';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { applyOutletChanges } from './applyOutletChanges';
import { type OutletListQuery, requestOutlets } from './fetchOutLetList';
import { handleErrorWhilefetchingTableOutlet } from './handleErrorWhilefetchingTableOutlet';
import { loadOutlet } from './loadOutlet';
import { endOutletSearch, type OutletChange, type OutletRun, startOutletRun, startOutletSearch } from './outletRuns';
import { setNearestStore } from './setNearestStore';

interface Search extends OutletListQuery {
  /** Moves to the first outlet of the reply; else the selected one stays if the reply has it. */
  isSetNearestOutlet?: boolean;
}

interface Options extends Search {
  /** The guest asks from the cart, which moves along. */
  isUpdateCartOnChangeOutlet?: boolean;
}

export type OutletSearch = Promise<Outlet[] | null | undefined>;

/** Asks for outlets to move to. Resolves to nothing when there is no answer. */
export const searchOutlets =
  ({ isSetNearestOutlet, ...query }: Search): AppThunk<OutletSearch> =>
  async (dispatch, getState) => {
    dispatch(startOutletSearch());
    const request = requestOutlets(query);
    const isLoggedIn = selectIsLoggedIn(getState());
    if (isSetNearestOutlet && !isLoggedIn) void dispatch(handleErrorWhilefetchingTableOutlet());
    return (await request).data?.outlets;
  };

/** When the list comes, the selected outlet is only brought up to date. */
const followLater =
  (search: OutletSearch, run: OutletRun): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outletList = await search;
    if (!outletList || run.isOvertaken()) return;
    dispatch(actionDispatcher('FETCH_OUTLET_LIST_COMPLETE', outletList));
    const selected = outletList.find(({ outlet_id }) => outlet_id === selectOutletId(getState()));
    if (selected) dispatch(applyOutletChanges(selected));
  };

/**
 * Keeps guests at their outlet, because they have only chosen another language, for example. They don't wait long for
 * the list. Nothing is claimed, so a search that is under way may still lead them to another outlet.
 */
const stay =
  (search: OutletSearch): AppThunk<Promise<OutletChange>> =>
  async (dispatch) => {
    const run = startOutletRun();
    const outletList = await waitAtMost(search);
    if (outletList) {
      return dispatch(setNearestStore({ outletList, run: { ...run, claim: () => !run.isOvertaken() } }));
    }
    void dispatch(followLater(search, run));
    dispatch(endOutletSearch());
    void dispatch(fetchOffersCount());
    return { menuLoaded: dispatch(loadOutlet()) };
  };

/** Fetches the outlets and moves the app to one of them. Resolves when that is done, whatever still loads. */
export const fetchOutLet =
  ({ isUpdateCartOnChangeOutlet, ...query }: Options = {}): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const { isSetNearestOutlet } = query;
    const search = dispatch(searchOutlets(query));
    if (!isSetNearestOutlet && selectOutletId(getState())) return dispatch(stay(search));
    const run = startOutletRun();
    return dispatch(setNearestStore({ outletList: await search, isSetNearestOutlet, isUpdateCartOnChangeOutlet, run }));
  };
