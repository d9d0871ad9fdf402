import { checkHasDineInOrderOnOutletSelection } from '@/features/dine-in/actions/checkHasDineInOrderOnOutletSelection';
import { fetchBillPaymentOffers } from '@/features/dine-in/actions/fetchBillPaymentOffers';
import { fetchBannerList } from '@/features/home/actions/fetchBannerList';
import { loadMenu } from '@/features/menu/actions/loadMenu';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import { selectIsFirstRunOver, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

interface Options {
  /** The guest chose the outlet for a delivery address: orders at its tables don't matter. */
  isSelectOutletFromAddressScreen?: boolean;
}

const loadOrders =
  ({ isSelectOutletFromAddressScreen }: Options): AppThunk<Promise<void>> =>
  async (dispatch) => {
    void dispatch(fetchActiveOrders({ doNotCheckCartIdForOrder: true }));
    if (!isSelectOutletFromAddressScreen) await dispatch(checkHasDineInOrderOnOutletSelection());
    void dispatch(fetchBillPaymentOffers());
  };

/** Loads all that the home screen shows of the selected outlet, and resolves to whether it has a menu. */
export const fetchHomeScreenApis =
  (options: Options = {}): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!selectSelectedOutlet(getState()) || !selectIsFirstRunOver(getState())) return false;
    void dispatch(fetchBannerList());
    const menuLoaded = dispatch(loadMenu());
    void dispatch(loadOrders(options));
    return menuLoaded;
  };
