import { mapValues } from 'es-toolkit/object/mapValues';
import { Map, type PigeonProps, type Point } from 'pigeon-maps';
import { type PointerEvent, type ReactNode, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { MapTile } from './MapTile.web';
import type { MapEdges, MapHandle, MapPoint, MapRegion, MapViewProps } from './mapView.types';
import { position } from './position';

const toLatLng = ({ latitude, longitude }: MapPoint): Point => [latitude, longitude];

/** At zoom 0, the world is 256 pixels wide. Each level doubles that. */
const zoomFor = (degrees: number, pixels: number) => Math.log2((360 * pixels) / 256 / degrees);

/** How many times taller a degree of latitude is than a degree of longitude is wide. Grows towards the poles. */
const stretchAt = (latitude: number) => 1 / Math.cos((latitude * Math.PI) / 180);

/** Padding at the edges of tracking maps, as on phones. */
const trackingPadding = 20;

const viewThatFits = (points: MapPoint[], edges: MapEdges, frame: DOMRect, maxZoom: number) => {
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
  const center: Point = [
    (south + north) / 2 + ((edges.top - edges.bottom) / 2 / stretch) * degreesPerPixel,
    (west + east) / 2 + ((edges.right - edges.left) / 2) * degreesPerPixel,
  ];
  return { center, zoom };
};

/** Positions a marker's view. The map adds `left` and `top`. */
const Pin = ({ left, top, x, y, children }: PigeonProps & { x: number; y: number; children: ReactNode }) => (
  <div style={{ position: 'absolute', left, top, transform: `translate(${-100 * x}%, ${-100 * y}%)` }}>{children}</div>
);

/** Not memoised, because `latLngToPixel` returns different results after each move but stays the same function. */
const Line = ({ latLngToPixel, line }: PigeonProps & { line: NonNullable<MapViewProps['line']> }) => {
  'use no memo';
  const pixels = line.points.map((point) => latLngToPixel?.(toLatLng(point)));
  return (
    <svg style={{ position: 'absolute', width: '100%', height: '100%', overflow: 'visible', pointerEvents: 'none' }}>
      <polyline
        points={pixels.join(' ')}
        fill="none"
        stroke={line.color}
        strokeWidth={line.width}
        strokeLinejoin="round"
      />
    </svg>
  );
};

const DefaultPin = ({ title }: { title?: string }) => (
  <svg role="img" aria-label={title} width="21" height="29" viewBox="0 0 26 36" style={{ display: 'block' }}>
    <title>{title}</title>
    <path d="M13 35C13 26 1 22 1 13a12 12 0 0 1 24 0c0 9-12 13-12 22Z" fill="#ea4335" stroke="#b31412" />
    <circle cx="13" cy="13" r="4.5" fill="#b31412" />
  </svg>
);

const OwnPosition = ({ title }: { title: string }) => (
  <div
    role="img"
    aria-label={title}
    title={title}
    style={{
      width: 16,
      height: 16,
      borderRadius: 11,
      border: '3px solid #fff',
      background: '#1a73e8',
      boxShadow: '0 0 6px #0006',
    }}
  />
);

const usePhonePosition = (isWanted: boolean) => {
  const [point, setPoint] = useState<MapPoint>();
  useEffect(() => {
    if (!isWanted) return;
    const options = { isAccurate: true, timeLimit: 15_000, maximumAge: 60_000, switchOnDialog: 'never' as const };
    return position.watch(
      options,
      ({ coords }) => setPoint(coords),
      () => {},
    );
  }, [isWanted]);
  return isWanted ? point : undefined;
};

/** Calls `onDrag` once the pointer has moved a few pixels, so that shaky taps don't count. */
const useDrag = (onDrag?: () => void) => {
  const start = useRef<{ x: number; y: number }>(null);
  return {
    onPointerDown({ clientX, clientY }: PointerEvent) {
      start.current = { x: clientX, y: clientY };
    },
    onPointerMove({ buttons, clientX, clientY }: PointerEvent) {
      if (!start.current || buttons === 0) return;
      if (Math.hypot(clientX - start.current.x, clientY - start.current.y) < 4) return;
      start.current = null;
      onDrag?.();
    },
  };
};

export const MapView = ({ ref, ...props }: MapViewProps) => {
  const { initialRegion, maxZoom, bottomPadding = 0, isTracking, ownPositionTitle, markers = [], line } = props;
  const frame = useRef<HTMLDivElement>(null);
  const map = useRef<Map>(null);
  const ownPosition = usePhonePosition(ownPositionTitle !== undefined);
  const drag = useDrag(props.onDrag);

  useImperativeHandle(ref, (): MapHandle => {
    const box = () => frame.current?.getBoundingClientRect() ?? new DOMRect();
    return {
      animateToRegion(region, duration = 500) {
        const zoom = Math.min(maxZoom, zoomFor(region.longitudeDelta, box().width));
        map.current?.setCenterZoomTarget(toLatLng(region), zoom, false, null, duration);
      },
      fitToCoordinates(points, edges) {
        const padding = mapValues(edges, (edge) => edge + (isTracking ? trackingPadding : 0));
        const { center, zoom } = viewThatFits(points, padding, box(), maxZoom);
        map.current?.setCenterZoomTarget(center, zoom, false, null, 500);
      },
    };
  });

  return (
    <div ref={frame} style={{ position: 'absolute', inset: 0, overflow: 'hidden' }} {...drag}>
      {/* Starts above the frame, which moves the map's centre up by half the padding. */}
      <div style={{ position: 'absolute', inset: `${-bottomPadding}px 0 0` }}>
        <Map
          ref={map}
          defaultCenter={toLatLng(initialRegion)}
          defaultZoom={Math.min(maxZoom, zoomFor(initialRegion.longitudeDelta, window.innerWidth))}
          maxZoom={maxZoom}
          zoomSnap={false}
          attribution={false}
          tileComponent={MapTile}
          onClick={props.onPress}
          onBoundsChanged={({ center, bounds, initial }) => {
            if (initial) props.onReady?.();
            const region: MapRegion = {
              latitude: center[0],
              longitude: center[1],
              latitudeDelta: bounds.ne[0] - bounds.sw[0],
              longitudeDelta: bounds.ne[1] - bounds.sw[1],
            };
            props.onRegionChangeComplete?.(region);
          }}
        >
          {line && <Line line={line} />}
          {markers.map(({ key, view, title, anchor = { x: 0.5, y: 1 }, ...point }) => (
            <Pin key={key} anchor={toLatLng(point)} {...anchor}>
              {view ?? <DefaultPin title={title} />}
            </Pin>
          ))}
          {ownPosition && ownPositionTitle !== undefined && (
            <Pin anchor={toLatLng(ownPosition)} x={0.5} y={0.5}>
              <OwnPosition title={ownPositionTitle} />
            </Pin>
          )}
        </Map>
      </div>
    </div>
  );
};
