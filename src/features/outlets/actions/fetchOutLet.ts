import type { Outlet } from '@/constants/records/outlet';
import { fetchBillPaymentOffers } from '@/features/dine-in/actions/fetchBillPaymentOffers';
import { fetchBannerList } from '@/features/home/actions/fetchBannerList';
import { loadMenu } from '@/features/menu/actions/loadMenu';
import { fetchOffersCount } from '@/features/offers/actions/fetchOffersCount';
import { soon } from '@/shell/soon';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOutletId } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { type OutletListQuery, requestOutlets } from './fetchOutLetList';
import { followOutlet } from './followOutlet';
import { handleErrorWhilefetchingTableOutlet } from './handleErrorWhilefetchingTableOutlet';
import {
  claimOutlet,
  endOutletSearch,
  type OutletChange,
  type OutletRun,
  startOutletRun,
  startOutletSearch,
} from './outletRuns';
import { setNearestStore } from './setNearestStore';

interface Search extends OutletListQuery {
  /** Moves to the first outlet of the reply; else the selected one stays if the reply has it. */
  isSetNearestOutlet?: boolean;
}

interface Options extends Search {
  /** The guest asks from the cart, which moves along. */
  isUpdateCartOnChangeOutlet?: boolean;
  /** Also at another outlet the ordering mode stays, where it has that. */
  isModeKept?: boolean;
  /** That of the choice which this request is part of. */
  run?: OutletRun;
}

/** Asks for outlets to move to. Resolves to nothing when there is no answer. */
export const searchOutlets =
  ({ isSetNearestOutlet, ...query }: Search): AppThunk<Promise<Outlet[] | null | undefined>> =>
  async (dispatch, getState) => {
    dispatch(startOutletSearch());
    const request = requestOutlets(query);
    const isLoggedIn = selectIsLoggedIn(getState());
    if (isSetNearestOutlet && !isLoggedIn) void dispatch(handleErrorWhilefetchingTableOutlet());
    return (await request).data?.outlets;
  };

/** Who stays, to read all in another language, say, chooses no outlet: a search under way may still lead them on. */
const withoutChoice = (run: OutletRun): OutletRun => ({ ...run, claim: () => !run.isOvertaken() });

/** The guest goes on at their outlet: when the list comes, it is only brought up to date. */
const followLater =
  (search: Promise<Outlet[] | null | undefined>, run: OutletRun): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const outletList = await search;
    if (!outletList || !claimOutlet(run)) return;
    dispatch(actionDispatcher('FETCH_OUTLET_LIST_COMPLETE', outletList));
    const selected = outletList.find(({ outlet_id }) => outlet_id === selectOutletId(getState()));
    if (selected) dispatch(followOutlet(selected));
  };

/** What the outlet offers comes without the list, in a language that the guest has just chosen, say. */
const stay = (): AppThunk<OutletChange> => (dispatch) => {
  dispatch(endOutletSearch());
  void dispatch(fetchOffersCount());
  void dispatch(fetchBannerList());
  void dispatch(fetchBillPaymentOffers());
  return { menuLoaded: dispatch(loadMenu()) };
};

/**
 * Fetches the outlets and moves the app to one of them. Resolves when that is done, whatever still loads. Who stays where
 * they are does not wait long for it.
 */
export const fetchOutLet =
  ({ userLatLong, limit, run: choiceRun = startOutletRun(), ...choice }: Options = {}): AppThunk<
    Promise<OutletChange>
  > =>
  async (dispatch, getState) => {
    const { isSetNearestOutlet } = choice;
    const isStaying = !isSetNearestOutlet && Boolean(selectOutletId(getState()));
    const run = isStaying ? withoutChoice(choiceRun) : choiceRun;
    const search = dispatch(searchOutlets({ userLatLong, limit, isSetNearestOutlet }));
    const outletList = await (isStaying ? soon(search) : search);
    if (!isStaying || outletList) return dispatch(setNearestStore({ ...choice, outletList, run }));
    void dispatch(followLater(search, run));
    return dispatch(stay());
  };
