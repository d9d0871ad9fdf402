import { Keyboard } from 'react-native';
import { navigationRef, watchPage } from '@/shell/navigationRef';
import type { LocationViewType } from '@/shell/routes';
import { selectUserLatLong } from '@/store/slices/locationState';
import { store } from '@/store/store';
import { isSamePoint } from '../rules/points';
import { locationPermissionDenied } from './locationPermissionDenied';
import { requestLocationPermissionAndGetLatLong } from './requestLocationPermissionAndGetLatLong';
import { updateReducerLocationData } from './updateReducerLocationData';

interface CurrentLocationRow {
  setIsLocatingCurrentRegion: (isLocating: boolean) => void;
  /** The screen that contains the "Use current location" row. The map opens with the same `viewType`. */
  route?: { params?: { viewType?: LocationViewType } };
  /** Closes the sheet that contains the "Use current location" row. */
  onClose?: () => void;
  /** Returns false once the "Use current location" row is no longer shown. */
  isOpen?: () => boolean;
}

/** Number of the latest press. Earlier ones no longer open the map. */
let latestPress = 0;

/**
 * Opens the map at the phone's position, or offers to open the phone's settings. Reading the position can take half a
 * minute, so nothing happens if the guest has left or chosen another location by then. Resolves to true if the map was
 * opened.
 */
export const onPressCurrentLocation = async ({
  setIsLocatingCurrentRegion,
  route,
  onClose,
  isOpen = () => true,
}: CurrentLocationRow) => {
  const press = ++latestPress;
  const isHere = watchPage();
  const isWanted = () => press === latestPress && isHere() && isOpen();
  const stopLocating = () => setIsLocatingCurrentRegion(false);
  setIsLocatingCurrentRegion(true);
  const coords = await store.dispatch(requestLocationPermissionAndGetLatLong(isWanted));

  if (!isWanted()) {
    stopLocating();
    return false;
  }
  if (!coords) {
    // Don't stop locating yet, so that the map opens if the guest grants the permission in the phone's settings.
    locationPermissionDenied({ onPressCancel: stopLocating });
    return false;
  }
  stopLocating();
  // The guest's location is now the phone's position, unless they have chosen another one in the meantime.
  const hasChosenAnother = !isSamePoint(selectUserLatLong(store.getState()), coords);
  if (hasChosenAnother) return false;

  Keyboard.dismiss();
  // If the map is already open below the sheet, nothing else looks up the new address.
  store.dispatch(updateReducerLocationData({ latitude: coords.latitude, longitude: coords.longitude }));
  if (navigationRef.isReady()) {
    const viewType = route?.params ? route.params.viewType : 'deliveryAddressView';
    navigationRef.navigate('location-screen', { viewType, animateToCurrentLocation: true });
  }
  onClose?.();
  return true;
};
