import type { Point } from 'pigeon-maps';
import type { MapEdges, MapPoint } from './mapView.types';

export const toLatLng = ({ latitude, longitude }: MapPoint): Point => [latitude, longitude];

/** At zoom 0, the world is 256 pixels wide. Each level doubles that. */
export const zoomFor = (degrees: number, pixels: number) => Math.log2((360 * pixels) / 256 / degrees);

/** How many times taller a degree of latitude is than a degree of longitude is wide. Grows towards the poles. */
const stretchAt = (latitude: number) => 1 / Math.cos((latitude * Math.PI) / 180);

export const viewThatFits = (points: MapPoint[], edges: MapEdges, frame: DOMRect, maxZoom: number) => {
  const latitudes = points.map(({ latitude }) => latitude);
  const longitudes = points.map(({ longitude }) => longitude);
  const [south, north] = [Math.min(...latitudes), Math.max(...latitudes)];
  const [west, east] = [Math.min(...longitudes), Math.max(...longitudes)];
  const stretch = stretchAt((south + north) / 2);
  const zoom = Math.min(
    maxZoom,
    zoomFor(east - west, frame.width - edges.left - edges.right),
    zoomFor((north - south) * stretch, frame.height - edges.top - edges.bottom),
  );
  const degreesPerPixel = 360 / 256 / 2 ** zoom;
  // If the padding differs, the points belong in the middle of the remaining area, not in the middle of the frame.
  const center: Point = [
    (south + north) / 2 + ((edges.top - edges.bottom) / 2 / stretch) * degreesPerPixel,
    (west + east) / 2 + ((edges.right - edges.left) / 2) * degreesPerPixel,
  ];
  return { center, zoom };
};
