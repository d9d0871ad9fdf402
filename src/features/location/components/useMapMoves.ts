import { createRef, useEffect, useEffectEvent, useState } from 'react';
import type { LatLong } from '@/constants/records/address';
import type { MapHandle, MapRegion } from '@/platform/mapView.types';
import { useAppDispatch } from '@/store/hooks';
import { updateReducerLocationData } from '../actions/updateReducerLocationData';
import { trackMap } from '../rules/trackMap';
import { useMapPoint } from './useMapPoint';

export const MapRef = createRef<MapHandle>();

/** So near that single houses can be told apart. */
export const closeUp = { latitudeDelta: 0.001, longitudeDelta: 0.001 };

/**
 * Keeps map and stored point together: where the guest moves the map becomes their point, and a point that comes from
 * elsewhere, such as the search, moves the map.
 */
export const useMapMoves = (onGuestMove: () => void) => {
  const dispatch = useAppDispatch();
  const mapPoint = useMapPoint();
  const [tracker] = useState(() => trackMap(mapPoint));
  const [isMapMoving, setIsMapMoving] = useState(false);

  /** At once: guests who pull a map that is still on its way would begin at a place that nobody has chosen. */
  const moveTo = ({ latitude, longitude }: LatLong) => {
    tracker.send({ latitude, longitude });
    MapRef.current?.animateToRegion({ latitude, longitude, ...closeUp }, 10);
  };

  const showMapPoint = useEffectEvent(() => {
    if (mapPoint && tracker.isElsewhere(mapPoint)) moveTo(mapPoint);
  });
  useEffect(() => showMapPoint(), [mapPoint?.latitude, mapPoint?.longitude]);

  return {
    isMapMoving,
    moveTo,
    letGo: tracker.letGo,
    onDrag: () => {
      tracker.hold();
      setIsMapMoving(true);
      onGuestMove();
    },
    onRegionChangeComplete: (region: MapRegion) => {
      setIsMapMoving(false);
      if (!tracker.rest(region)) return;
      onGuestMove();
      dispatch(updateReducerLocationData({ ...region, from: 'onRegionChangeComplete' }));
    },
  };
};
