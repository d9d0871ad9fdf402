import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { appState } from '@/platform/appState';
import { system } from '@/platform/system';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOutletCount } from '@/store/slices/applicationState';
import { selectHasLocationPermission } from '@/store/slices/locationState';
import { checkLocationPermissionStatus } from '../actions/checkLocationPermissionStatus';
import { locationPermissionDenied } from '../actions/locationPermissionDenied';
import { requestLocationPermissionAndGetLatLong } from '../actions/requestLocationPermissionAndGetLatLong';
import { requestLocationPermissionAndGetLocationName } from '../actions/requestLocationPermissionAndGetLocationName';
import { isAnimateToCurrentLocation, type LocationParams } from './isAnimateToCurrentLocation';
import { useMapMoves } from './useMapMoves';
import { useMapStart } from './useMapStart';

/** The first position of an Android phone is often a rough one. */
const secondLookAfter = 3000;

/**
 * The map of the location screen follows the phone, whose place a dot marks, until the guest says where they are. From
 * then on a pin marks it, and the phone is asked only when they want it.
 */
export const useLocationMap = (params: LocationParams, isNavigating: boolean) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const hasLocationPermission = useAppSelector(selectHasLocationPermission);
  const outletCount = useAppSelector(selectOutletCount);
  /** Missing until the guest has done something. */
  const [marker, setMarker] = useState<'dot' | 'pin'>();
  const [isFetchingUserLocation, setIsFetchingUserLocation] = useState(false);
  const choices = useRef(0);
  const isInSettings = useRef(false);
  const isFollowingPhone = marker
    ? marker === 'dot'
    : isAnimateToCurrentLocation(params, { hasLocationPermission, outletCount });

  /** What the phone finds from now on comes too late. */
  const takePin = () => {
    choices.current += 1;
    setMarker('pin');
    setIsFetchingUserLocation(false);
  };
  const { moveTo, letGo, ...moves } = useMapMoves(takePin);

  /** Resolves to whether the guest has a place now: the phone's, or one that they have chosen meanwhile. */
  const findPhone = async () => {
    const choice = choices.current;
    const request =
      params.viewType === 'confirmLocation'
        ? requestLocationPermissionAndGetLatLong
        : requestLocationPermissionAndGetLocationName;
    const coords = await dispatch(request());
    if (choice !== choices.current) return true;
    setIsFetchingUserLocation(false);
    if (coords) moveTo(coords, 10);
    else takePin();
    return Boolean(coords);
  };

  const offerSettings = () =>
    locationPermissionDenied({
      onPressCancel: takePin,
      onSettingsOpened: () => {
        isInSettings.current = true;
        takePin();
      },
    });

  const onMapReady = useMapStart(isNavigating, () => {
    if (!isFollowingPhone || !navigation.isFocused()) return;
    Keyboard.dismiss();
    setIsFetchingUserLocation(true);
    if (hasLocationPermission === false) offerSettings();
    else void findPhone();
  });

  const handleAppStateChange = useEffectEvent(async () => {
    const isBackFromSettings = isInSettings.current;
    isInSettings.current = false;
    if (!isBackFromSettings && !isFollowingPhone) return;
    const choice = choices.current;
    const coords = await dispatch(checkLocationPermissionStatus());
    if (!coords || choice !== choices.current) return;
    setMarker('dot');
    void findPhone();
  });
  useEffect(() => {
    if (!isFocused) return;
    return appState.listen((state) => {
      if (state === 'active') void handleAppStateChange();
    });
  }, [isFocused]);

  const lookAgain = useEffectEvent(() => {
    const isWanted = params.viewType === 'deliveryAddressView' && isFollowingPhone && hasLocationPermission !== false;
    if (isWanted && navigation.isFocused()) void findPhone();
  });
  useEffect(() => {
    if (system !== 'android') return;
    const timer = setTimeout(lookAgain, secondLookAfter);
    return () => clearTimeout(timer);
  }, []);

  return {
    isFollowingPhone,
    isFetchingUserLocation,
    isPressedCurrentLocationButton: marker === 'dot',
    mapEvents: { ...moves, onReady: onMapReady },
    /** The guest turns to something else, for which the place has to stay. */
    holdPlace: () => {
      letGo();
      takePin();
    },
    animateToUserLocation: async () => {
      setIsFetchingUserLocation(true);
      setMarker('dot');
      const hasPlace = await findPhone();
      if (!hasPlace && navigation.isFocused()) offerSettings();
    },
  };
};
