import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { checkLocationPermissionStatus } from '@/features/location/actions/checkLocationPermissionStatus';
import { locationPermissionDenied } from '@/features/location/actions/locationPermissionDenied';
import { requestLocationPermissionAndGetLatLong } from '@/features/location/actions/requestLocationPermissionAndGetLatLong';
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
    const coords = await dispatch(requestLocationPermissionAndGetLatLong(navigation.isFocused));
    setIsLocating(false);
    // Mark the search at launch as done, even if there is no position.
    locationRef.current = {
      permissionStatus: 'granted',
      latLong: locationRef.current?.latLong ?? null,
      isLocationPermissionCheckDone: true,
      isLocationFetchingDone: true,
    };
    // Don't navigate if the guest went back while we were searching.
    if (!navigation.isFocused()) return;
    if (coords) openMap();
    else navigation.navigate('search-delivery-address-screen');
  };

  const handleAppStateChange = useEffectEvent(async () => {
    const coords = await dispatch(checkLocationPermissionStatus());
    if (coords && navigation.isFocused()) openMap();
  });
  useEffect(() => {
    if (!isFocused) return;
    return appState.listen((state) => {
      if (state === 'active') void handleAppStateChange();
    });
  }, [isFocused]);

  return { isLocating, locate };
};
