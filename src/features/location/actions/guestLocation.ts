import { pick } from 'es-toolkit/object/pick';
import { locationRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDeliveryAddress, setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import type { LocationState } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { setGuestPoint } from './setGuestPoint';

/** The guest's location from before a map was opened for an address. */
let locationToRestore: LocationState | undefined;

/** Only sets the coordinates and the address. */
const applyLocation =
  (location: LocationState): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', location.userLatLong));
    const names = pick(location, ['currentLocation', 'region', 'city', 'state', 'country']);
    dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', names));
  };

/**
 * Call this before a map shows an address, because the map changes the guest's location. `restoreLocation` undoes that.
 */
export const setAsideLocation = (): AppThunk => (_, getState) => {
  // Keep a location that is already set aside, because the list of addresses calls this before the map does.
  locationToRestore ??= getState().locationState;
};

/** Sets the guest's location for good. `restoreLocation` won't undo it. */
export const setGuestLocation =
  (location: LocationState): AppThunk =>
  (dispatch) => {
    if (locationToRestore) locationToRestore = location;
    dispatch(applyLocation(location));
  };

/** Call this when the map that shows an address has closed. */
export const restoreLocation = (): AppThunk => (dispatch) => {
  const location = locationToRestore;
  locationToRestore = undefined;
  if (location) dispatch(applyLocation(location));
};

/**
 * After a logout, the guest's location may still be their home address, so this resets it to the phone's position. If a
 * map is open for an address, the map keeps its location until it closes, so that the guest can log in again and
 * continue.
 */
export const forgetGuestLocation = (): AppThunk => (dispatch, getState) => {
  const isMapOpen = locationToRestore !== undefined;
  const locationOnMap = getState().locationState;
  dispatch(clearDeliveryAddress());
  dispatch(setGuestPoint(locationRef.current?.latLong?.coords ?? null));
  if (!isMapOpen) return;
  // The new location applies once the map closes. Until then, the map keeps its own.
  locationToRestore = getState().locationState;
  dispatch(applyLocation(locationOnMap));
  // `clearDeliveryAddress` has reset this, but the address on the map may still be for the cart.
  dispatch(setIsSetToSetDeliveryAddress(locationOnMap.isSetToDeliveryAddress));
};
