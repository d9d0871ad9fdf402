import type { ReactElement, Ref } from 'react';

export interface MapPoint {
  latitude: number;
  longitude: number;
}

/** The visible part of the map: its centre, and how many degrees it spans. */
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
  /** Defaults to the map's own pin. */
  view?: ReactElement;
  /** Shown when the guest taps the map's own pin. */
  title?: string;
  /** The point of the view that marks the location, from 0 to 1. Defaults to the bottom centre. */
  anchor?: { x: number; y: number };
}

export interface MapHandle {
  /** `duration` in milliseconds. */
  animateToRegion(region: MapRegion, duration?: number): void;
  /** Zooms so that all points are visible, with `edges` as the padding around them. */
  fitToCoordinates(points: MapPoint[], edges: MapEdges): void;
}

export interface MapViewProps {
  ref?: Ref<MapHandle>;
  /** Only used when the map first appears. */
  initialRegion: MapRegion;
  maxZoom: number;
  /** The height of a panel that covers the bottom. The map's centre moves up by half of it. */
  bottomPadding?: number;
  /** For the map that tracks an order. Shows the terrain and a loading indicator, and adds padding at the edges. */
  isTracking?: boolean;
  /** Title of the dot at the phone's position. Without a title, there is no dot. */
  ownPositionTitle?: string;
  markers?: MapMarker[];
  /** `colors` is a gradient along the line. Browsers only use `color`. */
  line?: { points: MapPoint[]; color: string; colors?: string[]; width: number };
  onReady?: () => void;
  onPress?: () => void;
  onDrag?: () => void;
  /** Called when the map stops moving, even if the app moved it. */
  onRegionChangeComplete?: (region: MapRegion) => void;
}
