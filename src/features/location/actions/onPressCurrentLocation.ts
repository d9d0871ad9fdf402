import { Keyboard } from 'react-native';
import { newestRun } from '@/api/newestRun';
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
  /** The screen with the row. Its view goes on to the map. */
  route?: { params?: { viewType?: LocationViewType } };
  /** Closes the sheet with the row. */
  onClose?: () => void;
  /** Whether the row is still there. */
  isOpen?: () => boolean;
}

const startPress = newestRun();

/**
 * Opens the map where the phone is, or offers the phone's settings. The search can take half a minute: a guest who has
 * left the place with the row or chosen another point by then is not called back. Resolves to whether the map was opened.
 */
export const onPressCurrentLocation = async ({
  setIsLocatingCurrentRegion,
  route,
  onClose,
  isOpen = () => true,
}: CurrentLocationRow) => {
  const isNewest = startPress();
  const isHere = watchPage();
  const isWanted = () => isNewest() && isHere() && isOpen();
  setIsLocatingCurrentRegion(true);
  const coords = await store.dispatch(requestLocationPermissionAndGetLatLong(isWanted));

  const hasChosenAnother = coords && !isSamePoint(selectUserLatLong(store.getState()), coords);
  if (!isWanted() || hasChosenAnother) {
    setIsLocatingCurrentRegion(false);
    return false;
  }
  if (!coords) {
    locationPermissionDenied({ onPressCancel: () => setIsLocatingCurrentRegion(false) });
    return false;
  }
  setIsLocatingCurrentRegion(false);
  Keyboard.dismiss();
  // The map may be open already under the sheet with the row: then nothing else asks for the names.
  store.dispatch(updateReducerLocationData({ latitude: coords.latitude, longitude: coords.longitude }));
  if (navigationRef.isReady()) {
    const viewType = route?.params ? route.params.viewType : 'deliveryAddressView';
    navigationRef.navigate('location-screen', { viewType, animateToCurrentLocation: true });
  }
  onClose?.();
  return true;
};
