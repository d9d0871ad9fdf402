import { storePoint } from '@/features/location/actions/storePoint';
import { report } from '@/api/report';
import type { LatLong } from '@/constants/records/address';
import { position } from '@/platform/position';
import type { PositionOptions } from '@/platform/position.types';
import { setHasLocationPermission, setHasLocationServiceOff } from '@/store/setters/location';
import { toggleDeliveryAddressListModal } from '@/store/setters/modals';
import { selectHasLocationPermission, selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { fetchOutLet } from './fetchOutLet';
import { isOvertaken, startOutletRun } from './outletRuns';

const reading: PositionOptions = { isAccurate: true, timeLimit: 15_000, maximumAge: 500, switchOnDialog: 'never' };

/**
 * For guests who leave a screen that asks for a place without naming one: the nearest outlet after all, or the sheet to
 * say where to deliver. Resolves to the phone's position or, when that can't be read, to the last one known.
 */
export const checkLocationPermisionAndShowAddressSelectionModal =
  (): AppThunk<Promise<LatLong | null | undefined>> => async (dispatch, getState) => {
    const run = startOutletRun();
    const { outletCount, intro_tracking_data } = getState().applicationState;
    const isReturning = Boolean(intro_tracking_data?.registrationComplete);
    const isNeverAsked = selectHasLocationPermission(getState()) === undefined;
    if (outletCount <= 1 || (isNeverAsked && !isReturning)) return undefined;

    const askWhereTo = () => {
      if (isReturning && !isOvertaken(run)) dispatch(toggleDeliveryAddressListModal(true));
    };
    const permission = await position.permission().catch(() => undefined);
    dispatch(setHasLocationPermission(permission === 'granted'));
    if (permission !== 'granted') {
      askWhereTo();
      return undefined;
    }
    try {
      const { latitude, longitude } = (await position.read(reading)).coords;
      dispatch(setHasLocationServiceOff(false));
      const userLatLong = { latitude, longitude };
      if (!isOvertaken(run)) {
        dispatch(storePoint(userLatLong));
        void dispatch(fetchOutLet({ limit: 1, isSetNearestOutlet: true, userLatLong, run }));
      }
      return userLatLong;
    } catch (error) {
      askWhereTo();
      dispatch(setHasLocationServiceOff(true));
      report('checkLocationPermisionAndShowAddressSelectionModal:location', error);
      return selectUserLatLong(getState());
    }
  };
