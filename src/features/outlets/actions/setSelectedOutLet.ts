import type { Outlet } from '@/constants/records/outlet';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { resetDineInTableState } from '@/features/dine-in/actions/resetDineInTableState';
import { setDoNotShowMenuLoadingLoader } from '@/store/setters/application';
import { setOutletWiseTables } from '@/store/setters/dineIn';
import { selectOutletId, selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { mergeOutletUpdate } from '../rules/mergeOutletUpdate';
import { dropTableLink } from './dropTableLink';
import { fetchHomeScreenApis } from './fetchHomeScreenApis';
import { finishCartOutletChange } from './finishCartOutletChange';
import { hideOutletSearch, type OutletChange, startOutletRun } from './outletRuns';
import { setOutletSettings } from './setOutletSettings';

interface OutletPick {
  outlet: Outlet;
  isSelectOutletFromAddressScreen?: boolean;
  /** Set if the guest changes outlets from the cart. */
  isUpdateCartOnChangeOutlet?: boolean;
}

/**
 * Takes the guest off their table, unless it is at the new outlet and has an open session. A table with an open session
 * at the old outlet is remembered.
 */
const leaveTableFor =
  (next: Outlet): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const table = selectTableDetail(getState());
    const outletId = selectOutletId(getState());
    const hasSession = Boolean(table?.current_session && selectIsLoggedIn(getState()));
    if (!hasSession || table?.outlet_id !== next.outlet_id) await dispatch(resetDineInTableState());
    if (table && hasSession && outletId && table.outlet_id === outletId) {
      dispatch(setOutletWiseTables({ tableDetail: table, outletId }));
    }
  };

/**
 * Selects the outlet that the guest has picked. They keep their cart, and also their ordering mode if the new outlet
 * offers it.
 */
export const setSelectedOutLet =
  ({
    outlet: picked,
    isSelectOutletFromAddressScreen,
    isUpdateCartOnChangeOutlet,
  }: OutletPick): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const run = startOutletRun();
    dispatch(dropTableLink());
    dispatch(setDoNotShowMenuLoadingLoader(false));
    await dispatch(leaveTableFor(picked));
    const outlet = mergeOutletUpdate(picked, selectSelectedOutlet(getState()));
    if (run.isOvertaken()) return { outlet };

    // Don't do this earlier, because `isOutletChosen` would then treat the previous outlet as the guest's choice.
    run.overtakeEarlier();
    dispatch(hideOutletSearch());
    const cartCheck = dispatch(setOutletSettings({ outlet, doNotUpdateSelectedOrderingMode: true }));
    const menuLoad = dispatch(fetchHomeScreenApis({ isSelectOutletFromAddressScreen }));
    if (isUpdateCartOnChangeOutlet) void dispatch(finishCartOutletChange(cartCheck, menuLoad));
    else void cartCheck.then(() => dispatch(sendLocalCartToServer()));
    return { outlet, menuLoaded: menuLoad };
  };
