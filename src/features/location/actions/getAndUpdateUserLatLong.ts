import { report } from '@/api/report';
import { setHasLocationServiceOff } from '@/store/setters/location';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { type Coordinates, readQuietly } from './positionReads';
import { applyPositionFix } from './setGuestPoint';

/** Sets the guest's location to the phone's position, without asking for permission. */
export const getAndUpdateUserLatLong = (): AppThunk<Promise<Coordinates | null>> => async (dispatch, getState) => {
  const pointBefore = selectUserLatLong(getState());
  try {
    const fix = await readQuietly({ isAccurate: true, timeLimit: 15_000, maximumAge: 500, switchOnDialog: 'offer' });
    if (!fix) return null;
    dispatch(setHasLocationServiceOff(false));
    dispatch(applyPositionFix(fix, pointBefore));
    return fix.coords;
  } catch (error) {
    dispatch(setHasLocationServiceOff(true));
    report('getAndUpdateUserLatLong:location', error);
    return null;
  }
};
