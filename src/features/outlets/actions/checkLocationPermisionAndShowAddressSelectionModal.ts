import { report } from '@/api/report';
import { askWhereToDeliver } from '@/features/location/actions/askWhereToDeliver';
import { storeFix } from '@/features/location/actions/storePoint';
import { position } from '@/platform/position';
import type { PositionOptions } from '@/platform/position.types';
import { setHasLocationPermission, setHasLocationServiceOff } from '@/store/setters/location';
import { selectIsFirstRunOver, selectOutletCount } from '@/store/slices/applicationState';
import { selectHasLocationPermission, selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { openNearest } from './openNearest';
import { startOutletRun } from './outletRuns';
import { watchUnfinishedOrder } from './watchUnfinishedOrder';

const reading: PositionOptions = { isAccurate: true, timeLimit: 15_000, maximumAge: 500, switchOnDialog: 'never' };

/**
 * For guests who leave a screen that asks for a place without naming one: the nearest outlet after all, or the sheet to
 * say where to deliver.
 */
export const checkLocationPermisionAndShowAddressSelectionModal =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const run = startOutletRun();
    const isLedAway = dispatch(watchUnfinishedOrder());
    const isReturning = selectIsFirstRunOver(getState());
    const isNeverAsked = selectHasLocationPermission(getState()) === undefined;
    if (selectOutletCount(getState()) <= 1 || (isNeverAsked && !isReturning)) return;

    const askWhereTo = () => {
      if (isReturning && !run.isOvertaken()) dispatch(askWhereToDeliver());
    };
    const permission = await position.permission().catch(() => undefined);
    dispatch(setHasLocationPermission(permission === 'granted'));
    if (permission !== 'granted') return askWhereTo();

    const before = selectUserLatLong(getState());
    try {
      const fix = await position.read(reading);
      dispatch(setHasLocationServiceOff(false));
      if (run.isOvertaken()) return;
      dispatch(storeFix(fix, before));
      void dispatch(openNearest(run, isLedAway));
    } catch (error) {
      askWhereTo();
      dispatch(setHasLocationServiceOff(true));
      report('checkLocationPermisionAndShowAddressSelectionModal:location', error);
    }
  };
