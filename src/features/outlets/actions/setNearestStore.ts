import type { Outlet } from '@/constants/records/outlet';
import { checkHasDineInOrderOnOutletSelection } from '@/features/dine-in/actions/checkHasDineInOrderOnOutletSelection';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { keepKnownService } from '../rules/keepKnownService';
import { finishCartOutletChange } from './finishCartOutletChange';
import { loadOutlet } from './loadOutlet';
import { type OutletChange, type OutletRun, placeWithoutOutlet } from './outletRuns';
import { setOutletSettings } from './setOutletSettings';

interface Options {
  /** None: the request failed. */
  outletList?: Outlet[] | null;
  /** Takes the first of the list, even if it has the selected outlet too. */
  isSetNearestOutlet?: boolean;
  isDineInActive?: boolean;
  isUpdateCartOnChangeOutlet?: boolean;
  /** Also at another outlet the ordering mode stays, where it has that: the guest may have chosen it meanwhile. */
  isModeKept?: boolean;
  run: OutletRun;
}

/** A list that is missing or too late leaves the one that is held. */
const storeList = ({ outletList, run }: Options) =>
  actionDispatcher('FETCH_OUTLET_LIST_COMPLETE', run.isOvertaken() ? null : outletList);

const chooseOutlet = ({ outletList, isSetNearestOutlet }: Options, selected: Outlet | null) => {
  const kept = !isSetNearestOutlet && outletList?.find(({ outlet_id }) => outlet_id === selected?.outlet_id);
  const outlet = kept || outletList?.[0];
  return outlet && keepKnownService(outlet, selected);
};

const endSearch = (outlet: Outlet) =>
  actionDispatcher('FETCH_NEAREST_OUTLET_COMPLETE', {
    selectedOutLet: outlet,
    selectedOutletCity: outlet.outlet_address?.city ?? null,
  });

/**
 * The outlet switch: makes an outlet of the list the selected one and moves the whole app there. Outlet, ordering mode
 * and settings change in one go; the rest is fetched for them and arrives when it does.
 */
export const setNearestStore =
  (options: Options): AppThunk<OutletChange> =>
  (dispatch, getState) => {
    const { isDineInActive, isUpdateCartOnChangeOutlet: isFromCart = false, isModeKept = isFromCart, run } = options;
    const outlet = chooseOutlet(options, selectSelectedOutlet(getState()));
    // The screens still wait for the outlet near a place that the guest has named since.
    if (!run.isOvertaken() || !placeWithoutOutlet(getState())) dispatch(storeList(options));
    if (!outlet || !run.claim()) return { outlet };

    const cartChecked = dispatch(
      setOutletSettings({ outlet, isDineInActive, doNotUpdateSelectedOrderingMode: isModeKept }),
    );
    dispatch(endSearch(outlet));
    const menuLoaded = dispatch(loadOutlet());
    if (isFromCart) void dispatch(finishCartOutletChange(cartChecked, menuLoaded));
    if (selectTableDetail(getState())?.current_session) void dispatch(checkHasDineInOrderOnOutletSelection());
    return { outlet, menuLoaded };
  };
