import { Keyboard } from 'react-native';
import { MapView } from '@/platform/mapView';
import type { MapRegion } from '@/platform/mapView.types';
import { closeUp, MapRef } from './useMapMoves';
import { useMapPoint } from './useMapPoint';

export interface MapEvents {
  onReady: () => void;
  onDrag: () => void;
  onRegionChangeComplete: (region: MapRegion) => void;
}

interface MapRendererProps extends MapEvents {
  isFollowingPhone: boolean;
  bottomPadding: number;
}

/** Renders nothing until there is a location to show. */
export const MapRenderer = ({ isFollowingPhone, bottomPadding, ...events }: MapRendererProps) => {
  const mapPoint = useMapPoint();
  return (
    mapPoint && (
      <MapView
        ref={MapRef}
        initialRegion={{ ...mapPoint, ...closeUp }}
        maxZoom={17}
        bottomPadding={bottomPadding}
        ownPositionTitle={isFollowingPhone ? 'My Location' : undefined}
        onPress={Keyboard.dismiss}
        {...events}
      />
    )
  );
};
