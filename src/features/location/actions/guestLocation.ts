import { pick } from 'es-toolkit/object/pick';
import { locationRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { clearDeliveryAddress, setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import type { LocationState } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { storePoint } from './storePoint';

let own: LocationState | undefined;

const moveTo =
  (place: LocationState): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', place.userLatLong));
    const names = pick(place, ['currentLocation', 'region', 'city', 'state', 'country']);
    dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', names));
  };

/** To be called before a map shows an address: it moves the guest's point there, and wherever they pull it. */
export const setAsideLocation = (): AppThunk => (_, getState) => {
  own ??= getState().locationState;
};

/** Makes a place the guest's own, whatever a map shows until it closes. */
export const setGuestLocation =
  (place: LocationState): AppThunk =>
  (dispatch) => {
    own &&= place;
    dispatch(moveTo(place));
  };

/** The guest is where they were before they looked at an address. */
export const restoreLocation = (): AppThunk => (dispatch) => {
  const place = own;
  own = undefined;
  if (place) dispatch(moveTo(place));
};

/**
 * The map may have stood at the guest's door: where the phone is, its next guest is as well. An address that is on a map now
 * stays there until it closes, for whoever goes on with it after a new login.
 */
export const forgetGuestLocation = (): AppThunk => (dispatch, getState) => {
  const shown = getState().locationState;
  dispatch(clearDeliveryAddress());
  dispatch(storePoint(locationRef.current?.latLong?.coords ?? null));
  if (!own) return;
  own = getState().locationState;
  dispatch(moveTo(shown));
  dispatch(setIsSetToSetDeliveryAddress(shown.isSetToDeliveryAddress));
};
