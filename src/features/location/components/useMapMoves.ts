import { createRef, useEffect, useEffectEvent, useState } from 'react';
import type { LatLong } from '@/constants/records/address';
import type { MapHandle, MapRegion } from '@/platform/mapView.types';
import { useAppDispatch } from '@/store/hooks';
import { updateReducerLocationData } from '../actions/updateReducerLocationData';
import { trackMapMoves } from '../rules/trackMapMoves';
import { useMapPoint } from './useMapPoint';

export const MapRef = createRef<MapHandle>();

/** Zoomed in far enough to tell individual houses apart. */
export const closeUp = { latitudeDelta: 0.001, longitudeDelta: 0.001 };

/**
 * Keeps the map centred on the guest's location. Moving the map changes the location. If the location changes in
 * another way, for example through the search, the map moves there.
 */
export const useMapMoves = (onGuestMove: () => void) => {
  const dispatch = useAppDispatch();
  const mapPoint = useMapPoint();
  const [tracker] = useState(() => trackMapMoves(mapPoint));
  const [isMapMoving, setIsMapMoving] = useState(false);

  /**
   * Moves the map almost instantly. During a longer animation, guests could start to drag the map while it is still
   * between two places.
   */
  const moveTo = ({ latitude, longitude }: LatLong) => {
    tracker.startAppMove({ latitude, longitude });
    MapRef.current?.animateToRegion({ latitude, longitude, ...closeUp }, 10);
  };

  const showMapPoint = useEffectEvent(() => {
    if (mapPoint && tracker.mustMoveTo(mapPoint)) moveTo(mapPoint);
  });
  useEffect(() => showMapPoint(), [mapPoint?.latitude, mapPoint?.longitude]);

  return {
    isMapMoving,
    moveTo,
    allowAppMoves: tracker.allowAppMoves,
    onDrag: () => {
      tracker.startGuestMove();
      setIsMapMoving(true);
      onGuestMove();
    },
    onRegionChangeComplete: (region: MapRegion) => {
      setIsMapMoving(false);
      if (!tracker.onStop(region)) return;
      onGuestMove();
      dispatch(updateReducerLocationData({ ...region, from: 'onRegionChangeComplete' }));
    },
  };
};
