import { useState } from 'react';
import { useReloadOnReconnect } from '@/shell/useReloadOnReconnect';
import { useMapPoint } from './useMapPoint';

/**
 * Starts `begin` once the screen has moved in, the map stands and there is a connection, and again when that returns.
 * Without any point there is no map, and nothing to wait for. Returns what the map calls when it is ready.
 */
export const useMapStart = (isNavigating: boolean, begin: () => void) => {
  const hasMap = useMapPoint() !== undefined;
  const [isMapReady, setIsMapReady] = useState(false);
  const [isReady, setIsReady] = useState(false);
  if (!isReady && !isNavigating && (isMapReady || !hasMap)) setIsReady(true);

  useReloadOnReconnect(async () => {
    if (isReady) begin();
  }, String(isReady));
  return () => setIsMapReady(true);
};
