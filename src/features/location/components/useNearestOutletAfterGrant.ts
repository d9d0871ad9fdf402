import { useState } from 'react';
import { goToOutletNear } from '@/features/outlets/actions/goToOutletNear';
import { useAppReturn } from '@/shell/useAppReturn';
import { useAppDispatch } from '@/store/hooks';
import { setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import { checkLocationPermissionStatus } from '../actions/checkLocationPermissionStatus';
import { getAndUpdateUserLatLong } from '../actions/getAndUpdateUserLatLong';
import { locationPermissionDenied } from '../actions/locationPermissionDenied';
import type { Coordinates } from '../actions/positionReads';
import { requestLocationPermissionAndGetLatLong } from '../actions/requestLocationPermissionAndGetLatLong';
import { setLocationData } from '../actions/setLocationData';
import { useOpenCheck } from './useOpenCheck';

/**
 * Selects the outlet nearest to the phone once the guest has granted the location permission, either here or in the
 * phone's settings.
 */
export const useNearestOutletAfterGrant = (onClose: () => void) => {
  const dispatch = useAppDispatch();
  const [isSearching, setIsSearching] = useState(false);
  const isOpen = useOpenCheck();

  const goToNearestOutlet = (coords: Coordinates) => {
    dispatch(setIsSetToSetDeliveryAddress(true));
    void dispatch(goToOutletNear(coords));
    onClose();
  };

  const onPressGrant = async () => {
    setIsSearching(true);
    const coords = await dispatch(requestLocationPermissionAndGetLatLong(isOpen));
    setIsSearching(false);
    // The guest may have closed the sheet by choosing a place.
    if (!isOpen()) return;
    if (!coords) return locationPermissionDenied();
    dispatch(setLocationData({ latitude: coords.latitude, longitude: coords.longitude }));
    goToNearestOutlet(coords);
  };

  const handleAppStateChange = async () => {
    const hasPosition = await dispatch(checkLocationPermissionStatus());
    if (!hasPosition || !isOpen()) return;
    // Checking the permission doesn't update the guest's location, so do that here.
    const coords = await dispatch(getAndUpdateUserLatLong());
    if (coords && isOpen()) goToNearestOutlet(coords);
  };
  useAppReturn(handleAppStateChange);

  return { isSearching, onPressGrant };
};
