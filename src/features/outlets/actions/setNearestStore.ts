import type { Outlet } from '@/constants/records/outlet';
import { checkHasDineInOrderOnOutletSelection } from '@/features/dine-in/actions/checkHasDineInOrderOnOutletSelection';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { mergeOutletUpdate } from '../rules/mergeOutletUpdate';
import { finishCartOutletChange } from './finishCartOutletChange';
import { loadOutletContent } from './loadOutletContent';
import { type OutletChange, type OutletRun, placeAwaitingOutlet } from './outletRuns';
import { setOutletSettings } from './setOutletSettings';

interface Options {
  /** Missing if the request failed. */
  outletList?: Outlet[] | null;
  /** Selects the first outlet of the list, even if the list also contains the selected one. */
  isSetNearestOutlet?: boolean;
  isDineInActive?: boolean;
  isUpdateCartOnChangeOutlet?: boolean;
  /** Keeps the ordering mode even if the outlet changes, because the guest may have chosen it during the search. */
  isModeKept?: boolean;
  run: OutletRun;
}

/** Ends the loading state. If the new list is missing or outdated, the current one stays. */
const storeList = ({ outletList, run }: Options) =>
  actionDispatcher('FETCH_OUTLET_LIST_COMPLETE', run.isOvertaken() ? null : outletList);

const findOutletToSelect = ({ outletList, isSetNearestOutlet }: Options, selected: Outlet | null) => {
  const kept = !isSetNearestOutlet && outletList?.find(({ outlet_id }) => outlet_id === selected?.outlet_id);
  const outlet = kept || outletList?.[0];
  return outlet && mergeOutletUpdate(outlet, selected);
};

const completeNearestSearch = (outlet: Outlet) =>
  actionDispatcher('FETCH_NEAREST_OUTLET_COMPLETE', {
    selectedOutLet: outlet,
    selectedOutletCity: outlet.outlet_address?.city ?? null,
  });

/**
 * Selects an outlet from the list. Its settings and the ordering mode change at the same time. The menu and everything
 * else are loaded afterwards.
 */
export const setNearestStore =
  (options: Options): AppThunk<OutletChange> =>
  (dispatch, getState) => {
    const { isDineInActive, isUpdateCartOnChangeOutlet: isFromCart, run } = options;
    const isModeKept = options.isModeKept ?? isFromCart;
    const outlet = findOutletToSelect(options, selectSelectedOutlet(getState()));
    // If the guest has chosen a place since, the search for an outlet there ends the loading state.
    const isSearchingElsewhere = run.isOvertaken() && placeAwaitingOutlet(getState()) !== undefined;
    if (!isSearchingElsewhere) dispatch(storeList(options));
    if (!outlet || !run.claim()) return { outlet };

    const cartChecked = dispatch(
      setOutletSettings({ outlet, isDineInActive, doNotUpdateSelectedOrderingMode: isModeKept }),
    );
    dispatch(completeNearestSearch(outlet));
    const menuLoaded = dispatch(loadOutletContent());
    if (isFromCart) void dispatch(finishCartOutletChange(cartChecked, menuLoaded));
    if (selectTableDetail(getState())?.current_session) void dispatch(checkHasDineInOrderOnOutletSelection());
    return { outlet, menuLoaded };
  };
