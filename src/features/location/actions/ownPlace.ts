import { pick } from 'es-toolkit/object/pick';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { LocationState } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { isSamePoint } from '../rules/points';

let own: LocationState | undefined;

/** To be called before a map shows an address: it moves the guest's point there, and wherever they pull it. */
export const leaveOwnPlace = (): AppThunk => (_, getState) => {
  own ??= getState().locationState;
};

/** The guest is where they were before they looked at an address, unless their food goes there now. */
export const returnToOwnPlace = (): AppThunk => (dispatch, getState) => {
  const place = own;
  own = undefined;
  const { userLatLong, deliveryAddress } = getState().locationState;
  if (!place || isSamePoint(userLatLong, deliveryAddress)) return;
  dispatch(actionDispatcher('FETCH_USER_LAT_LONG_COMPLETE', place.userLatLong));
  const names = pick(place, ['currentLocation', 'region', 'city', 'state', 'country']);
  dispatch(actionDispatcher('FETCH_USER_ADDRESS_COMPLETE', names));
};
