import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { type OutletListQuery, requestOutlets } from './fetchOutLetList';
import { handleErrorWhilefetchingTableOutlet } from './handleErrorWhilefetchingTableOutlet';
import { type OutletChange, type OutletRun, startOutletRun, startOutletSearch } from './outletRuns';
import { setNearestStore } from './setNearestStore';

interface Options extends OutletListQuery {
  /** Moves to the first outlet of the reply; else the selected one stays if the reply has it. */
  isSetNearestOutlet?: boolean;
  /** The guest asks from the cart, which moves along. */
  isUpdateCartOnChangeOutlet?: boolean;
  /** That of the choice which this request is part of. */
  run?: OutletRun;
}

/** Fetches the outlets and moves the app to one of them. Resolves when that is done, whatever still loads. */
export const fetchOutLet =
  ({ userLatLong, limit, run = startOutletRun(), ...choice }: Options = {}): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    dispatch(startOutletSearch());
    const request = requestOutlets({ userLatLong, limit });
    const isLoggedIn = selectIsLoggedIn(getState());
    if (choice.isSetNearestOutlet && !isLoggedIn) void dispatch(handleErrorWhilefetchingTableOutlet());
    const { data } = await request;
    return dispatch(setNearestStore({ ...choice, outletList: data?.outlets, run }));
  };
