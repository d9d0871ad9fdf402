import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { checkLocationPermissionStatus } from '@/features/location/actions/checkLocationPermissionStatus';
import { locationPermissionDenied } from '@/features/location/actions/locationPermissionDenied';
import { requestLocationPermissionAndGetLatLong } from '@/features/location/actions/requestLocationPermissionAndGetLatLong';
import { appState } from '@/platform/appState';
import { locationRef } from '@/shell/launchRefs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectHasLocationPermission } from '@/store/slices/locationState';

/** From the phone's position to the map. Without one, the guest searches for the address. */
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
    if (hasLocationPermission === false || hasLocationServiceOff) return locationPermissionDenied();
    setIsLocating(true);
    const coords = await dispatch(requestLocationPermissionAndGetLatLong(navigation.isFocused));
    setIsLocating(false);
    // Without a position the phone counts as one that may tell, and has not yet.
    locationRef.current = {
      permissionStatus: 'granted',
      latLong: locationRef.current?.latLong ?? null,
      isLocationPermissionCheckDone: true,
      isLocationFetchingDone: true,
    };
    // Who went back in the meantime is left where they are.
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
