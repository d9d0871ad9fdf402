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

  const moveTo = ({ latitude, longitude }: LatLong, duration?: number) => {
    tracker.send({ latitude, longitude });
    MapRef.current?.animateToRegion({ latitude, longitude, ...closeUp }, duration);
  };

  const showMapPoint = useEffectEvent(() => {
    if (mapPoint && tracker.isElsewhere(mapPoint)) moveTo(mapPoint);
  });
  useEffect(() => showMapPoint(), [mapPoint?.latitude, mapPoint?.longitude]);

  return {
    moveTo,
    letGo: tracker.letGo,
    onDrag: () => {
      tracker.hold();
      onGuestMove();
    },
    onRegionChangeComplete: (region: MapRegion) => {
      if (!tracker.rest(region)) return;
      onGuestMove();
      dispatch(updateReducerLocationData({ ...region, from: 'onRegionChangeComplete' }));
    },
  };
};
