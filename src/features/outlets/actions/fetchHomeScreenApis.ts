import { checkHasDineInOrderOnOutletSelection } from '@/features/dine-in/actions/checkHasDineInOrderOnOutletSelection';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import { selectIsFirstRunOver, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { loadOutletContent } from './loadOutletContent';

interface Options {
  /**
   * Set if the guest has chosen another outlet for a takeaway cart. The app then doesn't check whether they have an
   * open dine-in order at that outlet.
   */
  isSelectOutletFromAddressScreen?: boolean;
}

/** Loads everything that home shows about the selected outlet. Resolves to true once the outlet has a menu. */
export const fetchHomeScreenApis =
  ({ isSelectOutletFromAddressScreen }: Options = {}): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!selectSelectedOutlet(getState()) || !selectIsFirstRunOver(getState())) return false;
    const menuLoaded = dispatch(loadOutletContent());
    void dispatch(fetchActiveOrders({ doNotCheckCartIdForOrder: true }));
    if (!isSelectOutletFromAddressScreen) void dispatch(checkHasDineInOrderOnOutletSelection());
    return menuLoaded;
  };
