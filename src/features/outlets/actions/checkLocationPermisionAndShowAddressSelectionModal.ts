import { report } from '@/api/report';
import { askWhereToDeliver } from '@/features/location/actions/askWhereToDeliver';
import { applyPositionFix } from '@/features/location/actions/setGuestPoint';
import { position } from '@/platform/position';
import type { PositionOptions } from '@/platform/position.types';
import { setHasLocationPermission, setHasLocationServiceOff } from '@/store/setters/location';
import { selectIsFirstRunOver, selectOutletCount } from '@/store/slices/applicationState';
import { selectHasLocationPermission, selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { openNearest } from './openNearest';
import { startOutletRun } from './outletRuns';
import { watchUnfinishedOrder } from './watchUnfinishedOrder';

const positionOptions: PositionOptions = {
  isAccurate: true,
  timeLimit: 15_000,
  maximumAge: 500,
  switchOnDialog: 'never',
};

/**
 * Called when the guest leaves a location screen without choosing a place. Selects the outlet nearest to the phone, or
 * asks returning guests where to deliver if the position is unavailable.
 */
export const checkLocationPermisionAndShowAddressSelectionModal =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    if (selectOutletCount(getState()) <= 1) return;
    const isReturning = selectIsFirstRunOver(getState());
    // In the first run, only continue if the guest has already been asked for their location.
    if (!isReturning && selectHasLocationPermission(getState()) === undefined) return;

    const run = startOutletRun();
    const canMoveTo = dispatch(watchUnfinishedOrder());
    const askReturningGuest = () => {
      if (isReturning && !run.isOvertaken()) dispatch(askWhereToDeliver());
    };
    const permission = await position.permission().catch(() => undefined);
    dispatch(setHasLocationPermission(permission === 'granted'));
    if (permission !== 'granted') return askReturningGuest();

    const lastPosition = selectUserLatLong(getState());
    try {
      const fix = await position.read(positionOptions);
      dispatch(setHasLocationServiceOff(false));
      if (run.isOvertaken()) return;
      dispatch(applyPositionFix(fix, lastPosition));
      void dispatch(openNearest(run, canMoveTo));
    } catch (error) {
      askReturningGuest();
      dispatch(setHasLocationServiceOff(true));
      report('checkLocationPermisionAndShowAddressSelectionModal:location', error);
    }
  };
