import { pick } from 'es-toolkit/object/pick';
import { locationRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDeliveryAddress, setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import type { LocationState } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { setGuestPoint } from './setGuestPoint';

let previousLocation: LocationState | undefined;

const applyLocation =
  (place: LocationState): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', place.userLatLong));
    const names = pick(place, ['currentLocation', 'region', 'city', 'state', 'country']);
    dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', names));
  };

/**
 * Call this before a map shows an address, because the map changes the guest's location. `restoreLocation` undoes that.
 */
export const setAsideLocation = (): AppThunk => (_, getState) => {
  previousLocation ??= getState().locationState;
};

/** Sets the guest's location for good. `restoreLocation` won't undo it. */
export const setGuestLocation =
  (place: LocationState): AppThunk =>
  (dispatch) => {
    previousLocation &&= place;
    dispatch(applyLocation(place));
  };

/** Call this when the map that shows an address has closed. */
export const restoreLocation = (): AppThunk => (dispatch) => {
  const place = previousLocation;
  previousLocation = undefined;
  if (place) dispatch(applyLocation(place));
};

/**
 * Resets the guest's location to the phone's position after a logout, because it may be their home address. If a map is
 * open for an address, its point stays until the map closes, so that the guest can log in again and continue.
 */
export const forgetGuestLocation = (): AppThunk => (dispatch, getState) => {
  const shown = getState().locationState;
  dispatch(clearDeliveryAddress());
  dispatch(setGuestPoint(locationRef.current?.latLong?.coords ?? null));
  if (!previousLocation) return;
  previousLocation = getState().locationState;
  dispatch(applyLocation(shown));
  dispatch(setIsSetToSetDeliveryAddress(shown.isSetToDeliveryAddress));
};
