import type { Outlet } from '@/constants/records/outlet';
import type { ProvisionalTable } from '@/constants/records/table';
import { checkHasDineInOrderOnOutletSelection } from '@/features/dine-in/actions/checkHasDineInOrderOnOutletSelection';
import { fetchBillPaymentOffers } from '@/features/dine-in/actions/fetchBillPaymentOffers';
import { fetchBannerList } from '@/features/home/actions/fetchBannerList';
import { validateAddress } from '@/features/location/actions/validateAddress';
import { loadMenu } from '@/features/menu/actions/loadMenu';
import { fetchOffersCount } from '@/features/offers/actions/fetchOffersCount';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectSelectedOutlet, selectTableDetail } from '@/store/slices/applicationState';
import { selectDeliveryAddress } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { keepKnownService } from '../rules/keepKnownService';
import { claimOutlet, isOvertaken, type OutletChange, type OutletRun } from './outletRuns';
import { setOutletSettings } from './setOutletSettings';
import { settleCartMove } from './settleCartMove';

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
  actionDispatcher('FETCH_OUTLET_LIST_COMPLETE', isOvertaken(run) ? null : outletList);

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

const clearUpSelling = () => actionDispatcher('FETCH_UP_SELLING_ITEM_LIST_COMPLETE', []);

const checkDeliveryAddress = (): AppThunk => (dispatch, getState) => {
  const deliveryAddress = selectDeliveryAddress(getState());
  if (deliveryAddress) void dispatch(validateAddress({ deliveryAddress }));
};

const loadDineIn =
  (table: ProvisionalTable | null): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (table?.current_session) await dispatch(checkHasDineInOrderOnOutletSelection());
    await dispatch(fetchBillPaymentOffers());
  };

/**
 * The outlet switch: makes an outlet of the list the selected one and moves the whole app there. Outlet, ordering mode
 * and settings change in one go; the rest is fetched for them and arrives when it does.
 */
export const setNearestStore =
  (options: Options): AppThunk<OutletChange> =>
  (dispatch, getState) => {
    const { isDineInActive, isUpdateCartOnChangeOutlet: isFromCart = false, isModeKept = isFromCart, run } = options;
    const table = selectTableDetail(getState());
    const outlet = chooseOutlet(options, selectSelectedOutlet(getState()));
    dispatch(storeList(options));
    if (!outlet || !claimOutlet(run)) return { outlet };

    const isSet = dispatch(
      setOutletSettings({ outlet, isDineInActive, doNotUpdateSelectedOrderingMode: isModeKept, isCartSent: false }),
    );
    dispatch(endSearch(outlet));
    dispatch(clearUpSelling());
    dispatch(checkDeliveryAddress());
    void dispatch(fetchOffersCount());
    void dispatch(fetchBannerList());
    const menuLoaded = dispatch(loadMenu());
    if (isFromCart) void dispatch(settleCartMove(isSet, menuLoaded));
    void dispatch(loadDineIn(table));
    return { outlet, menuLoaded };
  };
