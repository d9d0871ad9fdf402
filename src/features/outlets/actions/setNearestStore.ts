import type { Outlet } from '@/constants/records/outlet';
import { checkHasDineInOrderOnOutletSelection } from '@/features/dine-in/actions/checkHasDineInOrderOnOutletSelection';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { mergeOutletUpdate } from '../rules/mergeOutletUpdate';
import type { OutletSettingsOptions } from './applyOutletSettings';
import { finishCartOutletChange } from './finishCartOutletChange';
import { loadOutletContent } from './loadOutletContent';
import { hideOutletSearch, noChange, type OutletChange, type OutletRun } from './outletRuns';
import { setOutletSettings } from './setOutletSettings';

interface Options extends Omit<OutletSettingsOptions, 'outlet'> {
  /** Missing if the request failed. */
  outletList?: Outlet[] | null;
  /** Selects the first outlet of the list instead of keeping the current one. */
  isSetNearestOutlet?: boolean;
  /** Set if the guest changes outlets from the cart, which then has to be sent again. */
  isUpdateCartOnChangeOutlet?: boolean;
  run: OutletRun;
}

const findOutletToSelect = ({ outletList, isSetNearestOutlet }: Options, selected: Outlet | null) => {
  const first = outletList?.[0];
  const current = outletList?.find(({ outlet_id }) => outlet_id === selected?.outlet_id);
  const outlet = isSetNearestOutlet ? first : (current ?? first);
  return outlet && mergeOutletUpdate(outlet, selected);
};

const completeNearestSearch = (outlet: Outlet) =>
  actionDispatcher('FETCH_NEAREST_OUTLET_COMPLETE', {
    selectedOutLet: outlet,
    selectedOutletCity: outlet.outlet_address?.city ?? null,
  });

/**
 * Stores the list of outlets and selects one of them. Its settings and the ordering mode change at the same time. The
 * menu and everything else are loaded afterwards.
 */
export const setNearestStore =
  (options: Options): AppThunk<OutletChange> =>
  (dispatch, getState) => {
    const { outletList, run, isDineInActive, doNotUpdateSelectedOrderingMode } = options;
    const outlet = findOutletToSelect(options, selectSelectedOutlet(getState()));
    if (run.isOvertaken()) {
      dispatch(hideOutletSearch());
      return { outlet };
    }
    // This also ends the loading state. If the request failed, the current list stays.
    dispatch(actionDispatcher('FETCH_OUTLET_LIST_COMPLETE', outletList));
    if (!outlet) return noChange;

    run.overtakeEarlier();
    const cartChecked = dispatch(setOutletSettings({ outlet, isDineInActive, doNotUpdateSelectedOrderingMode }));
    dispatch(completeNearestSearch(outlet));
    const menuLoaded = dispatch(loadOutletContent());
    if (options.isUpdateCartOnChangeOutlet) void dispatch(finishCartOutletChange(cartChecked, menuLoaded));
    if (selectTableDetail(getState())?.current_session) void dispatch(checkHasDineInOrderOnOutletSelection());
    return { outlet, menuLoaded };
  };
