import type { ReactElement, Ref } from 'react';

export interface MapPoint {
  latitude: number;
  longitude: number;
}

/** The part of the world that the map shows: its middle, and how many degrees it spans. */
export interface MapRegion extends MapPoint {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapEdges {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

export interface MapMarker extends MapPoint {
  key: string;
  /** None: the map's own pin. */
  view?: ReactElement;
  /** What a tap on the map's own pin tells. */
  title?: string;
  /** Which point of the view stands on the place, from 0 to 1 each; bottom centre when absent. */
  anchor?: { x: number; y: number };
}

export interface MapHandle {
  /** `duration` in milliseconds. */
  animateToRegion(region: MapRegion, duration?: number): void;
  /** Shows all points, with as much room around them as the edges say. */
  fitToCoordinates(points: MapPoint[], edges: MapEdges): void;
}

export interface MapViewProps {
  ref?: Ref<MapHandle>;
  /** Used once, when the map appears. */
  initialRegion: MapRegion;
  maxZoom: number;
  /** Covered by a panel: the map's middle moves up by half of it. */
  bottomPadding?: number;
  /** For following somebody: shows heights and buildings, tells while it loads, and keeps its edges free. */
  isTracking?: boolean;
  /** Title of the dot that shows where the phone is; without one there is no dot. */
  ownPositionTitle?: string;
  markers?: MapMarker[];
  /** `colors` run along the line where the phone's map can do that. */
  line?: { points: MapPoint[]; color: string; colors?: string[]; width: number };
  onReady?: () => void;
  onPress?: () => void;
  /** The guest pulls the map. */
  onDrag?: () => void;
  /** The map has come to rest after any kind of move. */
  onRegionChangeComplete?: (region: MapRegion) => void;
}
