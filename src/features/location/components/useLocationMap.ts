import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { system } from '@/platform/system';
import { useAppReturn } from '@/shell/useAppReturn';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOutletCount } from '@/store/slices/applicationState';
import { selectHasLocationPermission } from '@/store/slices/locationState';
import { checkLocationPermissionStatus } from '../actions/checkLocationPermissionStatus';
import { locationPermissionDenied } from '../actions/locationPermissionDenied';
import { requestLocationPermissionAndGetLatLong } from '../actions/requestLocationPermissionAndGetLatLong';
import { requestLocationPermissionAndGetLocationName } from '../actions/requestLocationPermissionAndGetLocationName';
import { isAnimateToCurrentLocation, type LocationParams } from '../rules/isAnimateToCurrentLocation';
import { isNear } from '../rules/points';
import { useMapMoves } from './useMapMoves';
import { useMapPoint } from './useMapPoint';
import { useMapStart } from './useMapStart';

/** The first position on Android is often inaccurate, so it is checked again after this time, in milliseconds. */
const secondCheckDelay = 3000;

/** In metres. Shorter moves are ignored, because the position varies slightly even if the phone stays where it is. */
const minDistance = 20;

/** Calls `checkPosition` when the guest returns to the app and, on Android, also shortly after the map has opened. */
const usePositionChecks = (checkPosition: () => Promise<void>, viewType: LocationParams['viewType']) => {
  useAppReturn(checkPosition);
  const checkAgain = useEffectEvent(checkPosition);
  useEffect(() => {
    if (system !== 'android' || viewType !== 'deliveryAddressView') return;
    const timer = setTimeout(checkAgain, secondCheckDelay);
    return () => clearTimeout(timer);
  }, [viewType]);
};

/**
 * State of the map on the location screen. The map can follow the phone, which is marked by a dot. Once the guest has
 * chosen a place, a pin marks that place, and the map no longer follows the phone.
 */
export const useLocationMap = (params: LocationParams, isNavigating: boolean) => {
  const { viewType } = params;
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const hasLocationPermission = useAppSelector(selectHasLocationPermission);
  const hasLocationServiceOff = useAppSelector((state) => state.locationState.hasLocationServiceOff);
  const outletCount = useAppSelector(selectOutletCount);
  const mapPoint = useMapPoint();
  /** While this is `undefined`, `isAnimateToCurrentLocation` decides whether the map follows the phone. */
  const [marker, setMarker] = useState<'dot' | 'pin'>();
  const [isFetchingUserLocation, setIsFetchingUserLocation] = useState(false);
  /** How many times a place was chosen. If this changes during a search for the phone, the result is ignored. */
  const choiceCount = useRef(0);
  /** True if the guest has opened the phone's settings. If they grant access there, the map follows the phone again. */
  const isPinTemporary = useRef(false);
  const isFollowingPhone = marker
    ? marker === 'dot'
    : isAnimateToCurrentLocation(params, { hasLocationPermission, outletCount });

  /** Replaces the dot with a pin. If a search for the phone's position is still running, its result is ignored. */
  const stopFollowingPhone = ({ isTemporary = false } = {}) => {
    choiceCount.current += 1;
    isPinTemporary.current = isTemporary;
    setMarker('pin');
    setIsFetchingUserLocation(false);
  };
  const { isMapMoving, moveTo, allowAppMoves, onDrag, onRegionChangeComplete } = useMapMoves(stopFollowingPhone);

  /** Returns a function that returns true until the guest chooses another place. */
  const watchChoice = () => {
    const count = choiceCount.current;
    return () => count === choiceCount.current;
  };

  const offerSettings = () =>
    locationPermissionDenied({
      onPressCancel: () => stopFollowingPhone(),
      onSettingsOpened: () => stopFollowingPhone({ isTemporary: true }),
    });

  /** Moves the map to the phone's position, unless the guest chooses another place in the meantime. */
  const moveToPhone = async ({ mayOfferSettings = false } = {}) => {
    const isCurrent = watchChoice();
    // "confirmLocation" doesn't show the address, so don't look it up there.
    const findPhone =
      viewType === 'confirmLocation'
        ? requestLocationPermissionAndGetLatLong
        : requestLocationPermissionAndGetLocationName;
    const coords = await dispatch(findPhone(() => isCurrent() && navigation.isFocused()));
    if (!isCurrent()) return;
    setIsFetchingUserLocation(false);
    if (coords) return moveTo(coords);
    stopFollowingPhone();
    if (mayOfferSettings && navigation.isFocused()) offerSettings();
  };

  const onMapReady = useMapStart(isNavigating, () => {
    if (!isFollowingPhone || !navigation.isFocused()) return;
    Keyboard.dismiss();
    setIsFetchingUserLocation(true);
    if (hasLocationPermission === false) offerSettings();
    else void moveToPhone();
  });

  /**
   * Checks the position in the background. Only looks up the address again if the phone has moved, because the address
   * would otherwise flicker.
   */
  const checkPosition = async () => {
    const mayMoveMap = isFollowingPhone || isPinTemporary.current;
    // If the position couldn't be read, the app doesn't try again until this check succeeds. So check even if the map
    // isn't following the phone.
    const mustCheck = mayMoveMap || hasLocationServiceOff;
    if (!mustCheck || !navigation.isFocused()) return;
    const isCurrent = watchChoice();
    const coords = await dispatch(checkLocationPermissionStatus());
    if (!coords || !mayMoveMap || !isCurrent()) return;
    setMarker('dot');
    if (!isNear(coords, mapPoint, minDistance)) void moveToPhone();
  };
  usePositionChecks(checkPosition, viewType);

  return {
    isFollowingPhone,
    isFetchingUserLocation,
    isMapMoving,
    /** Also true if `checkPosition` has found the phone, even if the guest hasn't pressed the button. */
    isPressedCurrentLocationButton: marker === 'dot',
    mapEvents: { onReady: onMapReady, onDrag, onRegionChangeComplete },
    /** Call this before opening the search or the address form, so that the place stays the same. */
    keepPlace: () => {
      // The search may choose another place, which the map then has to show.
      allowAppMoves();
      stopFollowingPhone();
    },
    animateToUserLocation: () => {
      setIsFetchingUserLocation(true);
      setMarker('dot');
      void moveToPhone({ mayOfferSettings: true });
    },
  };
};
