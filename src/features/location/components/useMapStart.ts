import { useState } from 'react';
import { useHasBeen } from '@/shell/useHasBeen';
import { useLoadWhenOnline } from '@/shell/useLoadWhenOnline';
import { useMapPoint } from './useMapPoint';

/**
 * Calls `begin` once the screen has opened, the map is ready and the phone is online, and again after each reconnect.
 * Doesn't wait for the map if there is no location to show. Returns a handler for the map's `onReady`.
 */
export const useMapStart = (isNavigating: boolean, begin: () => void) => {
  const hasMap = useMapPoint() !== undefined;
  const [isMapReady, setIsMapReady] = useState(false);
  const isReady = useHasBeen(!isNavigating && (isMapReady || !hasMap));

  useLoadWhenOnline(async () => {
    if (isReady) begin();
  }, String(isReady));
  return () => setIsMapReady(true);
};
