import { checkHasDineInOrderOnOutletSelection } from '@/features/dine-in/actions/checkHasDineInOrderOnOutletSelection';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import { selectIsFirstRunOver, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { loadOutlet } from './loadOutlet';

interface Options {
  /** The guest chose the outlet for a delivery address: orders at its tables don't matter. */
  isSelectOutletFromAddressScreen?: boolean;
}

/** Loads all that the home screen shows of the selected outlet, and resolves to whether it has a menu. */
export const fetchHomeScreenApis =
  ({ isSelectOutletFromAddressScreen }: Options = {}): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!selectSelectedOutlet(getState()) || !selectIsFirstRunOver(getState())) return false;
    const menuLoaded = dispatch(loadOutlet());
    void dispatch(fetchActiveOrders({ doNotCheckCartIdForOrder: true }));
    if (!isSelectOutletFromAddressScreen) void dispatch(checkHasDineInOrderOnOutletSelection());
    return menuLoaded;
  };
