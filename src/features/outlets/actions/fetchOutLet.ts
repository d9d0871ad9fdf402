import type { Outlet } from '@/constants/records/outlet';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { type OutletListQuery, requestOutlets } from './fetchOutLetList';
import { handleErrorWhilefetchingTableOutlet } from './handleErrorWhilefetchingTableOutlet';
import { type OutletChange, type OutletRun, startOutletRun, startOutletSearch } from './outletRuns';
import { setNearestStore } from './setNearestStore';

interface Search extends OutletListQuery {
  /** Moves to the first outlet of the reply; else the selected one stays if the reply has it. */
  isSetNearestOutlet?: boolean;
}

interface Options extends Search {
  /** The guest asks from the cart, which moves along. */
  isUpdateCartOnChangeOutlet?: boolean;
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

/** Fetches the outlets and moves the app to one of them. Resolves when that is done, whatever still loads. */
export const fetchOutLet =
  ({ userLatLong, limit, run = startOutletRun(), ...choice }: Options = {}): AppThunk<Promise<OutletChange>> =>
  async (dispatch) => {
    const { isSetNearestOutlet } = choice;
    const outletList = await dispatch(searchOutlets({ userLatLong, limit, isSetNearestOutlet }));
    return dispatch(setNearestStore({ ...choice, outletList, run }));
  };
