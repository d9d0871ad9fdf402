import { useNavigation } from '@react-navigation/native';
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
import { isAnimateToCurrentLocation, type LocationParams } from '../rules/isAnimateToCurrentLocation';
import { isNear } from '../rules/points';
import { useMapMoves } from './useMapMoves';
import { useMapPoint } from './useMapPoint';
import { useMapStart } from './useMapStart';

/** The first position of an Android phone is often a rough one. */
const secondLookAfter = 3000;

/** In metres. A phone that lies still never tells the same place twice. */
const fewSteps = 20;

/**
 * The map of the location screen follows the phone, whose place a dot marks, until the guest says where they are. From
 * then on a pin marks it, and the phone is asked only when they want it.
 */
export const useLocationMap = (params: LocationParams, isNavigating: boolean) => {
  const { viewType } = params;
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const hasLocationPermission = useAppSelector(selectHasLocationPermission);
  const hasLocationServiceOff = useAppSelector((state) => state.locationState.hasLocationServiceOff);
  const outletCount = useAppSelector(selectOutletCount);
  const mapPoint = useMapPoint();
  /** Missing until the guest has done something. */
  const [marker, setMarker] = useState<'dot' | 'pin'>();
  const [isFetchingUserLocation, setIsFetchingUserLocation] = useState(false);
  const choices = useRef(0);
  /** The guest has gone to the phone's settings to allow it to tell its position. */
  const isPhoneAwaited = useRef(false);
  const isFollowingPhone = marker
    ? marker === 'dot'
    : isAnimateToCurrentLocation(params, { hasLocationPermission, outletCount });

  /** What the phone finds from now on comes too late. */
  const takePin = () => {
    choices.current += 1;
    isPhoneAwaited.current = false;
    setMarker('pin');
    setIsFetchingUserLocation(false);
  };
  const { isMapMoving, moveTo, letGo, ...moves } = useMapMoves(takePin);

  /** Resolves to whether the guest has a place now: the phone's, or one that they have chosen meanwhile. */
  const findPhone = async () => {
    const choice = choices.current;
    const request =
      viewType === 'confirmLocation'
        ? requestLocationPermissionAndGetLatLong
        : requestLocationPermissionAndGetLocationName;
    const isWanted = () => choice === choices.current && navigation.isFocused();
    const coords = await dispatch(request(isWanted));
    if (choice !== choices.current) return true;
    setIsFetchingUserLocation(false);
    if (coords) moveTo(coords);
    else takePin();
    return Boolean(coords);
  };

  const offerSettings = () =>
    locationPermissionDenied({
      onPressCancel: takePin,
      onSettingsOpened: () => {
        takePin();
        isPhoneAwaited.current = true;
      },
    });

  const onMapReady = useMapStart(isNavigating, () => {
    if (!isFollowingPhone || !navigation.isFocused()) return;
    Keyboard.dismiss();
    setIsFetchingUserLocation(true);
    if (hasLocationPermission === false) offerSettings();
    else void findPhone();
  });

  /** Quietly: the guest may be about to go on, and for a few steps the names would only flicker. */
  const lookAgain = useEffectEvent(async () => {
    const isWanted = isFollowingPhone || isPhoneAwaited.current;
    // After a search in vain nobody searches again until such a look has found something.
    if (!navigation.isFocused() || !(isWanted || hasLocationServiceOff)) return;
    const choice = choices.current;
    const coords = await dispatch(checkLocationPermissionStatus());
    if (!coords || !isWanted || choice !== choices.current) return;
    setMarker('dot');
    if (!isNear(coords, mapPoint, fewSteps)) void findPhone();
  });
  useEffect(
    () =>
      appState.listen((state) => {
        if (state === 'active') void lookAgain();
      }),
    [],
  );
  useEffect(() => {
    if (system !== 'android' || viewType !== 'deliveryAddressView') return;
    const timer = setTimeout(lookAgain, secondLookAfter);
    return () => clearTimeout(timer);
  }, [viewType]);

  return {
    isFollowingPhone,
    isFetchingUserLocation,
    isMapMoving,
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
