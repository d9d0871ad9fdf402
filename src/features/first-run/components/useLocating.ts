import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { checkLocationPermissionStatus } from '@/features/location/actions/checkLocationPermissionStatus';
import { locationPermissionDenied } from '@/features/location/actions/locationPermissionDenied';
import { requestLocationPermissionAndGetLatLong } from '@/features/location/actions/requestLocationPermissionAndGetLatLong';
import { getLaunchPosition } from '@/features/location/actions/waitForLaunchPosition';
import { appState } from '@/platform/appState';
import { locationRef } from '@/shell/launchRefs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectHasLocationPermission } from '@/store/slices/locationState';

/**
 * Opens the map at the phone's position, or the address search if the position can't be found. If location access is
 * known to be off, offers the phone's settings instead, and opens the map once the guest has switched it on there.
 */
export const useLocating = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const hasLocationPermission = useAppSelector(selectHasLocationPermission);
  const hasLocationServiceOff = useAppSelector((state) => state.locationState.hasLocationServiceOff);
  const [isLocating, setIsLocating] = useState(false);

  const openMap = () =>
    navigation.navigate('location-screen', { viewType: 'deliveryAddressView', animateToCurrentLocation: true });

  const locate = async () => {
    // The permission is `undefined` until the guest has been asked.
    const isLocationOff = hasLocationPermission === false || hasLocationServiceOff;
    if (isLocationOff) return locationPermissionDenied();
    setIsLocating(true);
    const position = await dispatch(requestLocationPermissionAndGetLatLong(navigation.isFocused));
    setIsLocating(false);
    // Store the permission as granted even after a refusal. If the app chooses an outlet later, for example after a
    // reconnect, it then behaves as if only the position were missing.
    locationRef.current = { ...getLaunchPosition(), permissionStatus: 'granted' };
    // Don't navigate if the guest went back while we were searching.
    if (!navigation.isFocused()) return;
    if (position) openMap();
    else navigation.navigate('search-delivery-address-screen');
  };

  /** The guest may have switched on location access in the phone's settings. */
  const handleAppStateChange = useEffectEvent(async () => {
    const position = await dispatch(checkLocationPermissionStatus());
    if (position && navigation.isFocused()) openMap();
  });
  useEffect(() => {
    if (!isFocused) return;
    return appState.listen((state) => {
      if (state === 'active') void handleAppStateChange();
    });
  }, [isFocused]);

  return { isLocating, locate };
};
