import { mapValues } from 'es-toolkit/object/mapValues';
import { Map } from 'pigeon-maps';
import { type PointerEvent, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { DefaultPin, Line, OwnPosition, Pin } from './mapPins.web';
import { MapTile } from './MapTile.web';
import type { MapHandle, MapPoint, MapRegion, MapViewProps } from './mapView.types';
import { toLatLng, viewThatFits, zoomFor } from './mapZoom.web';
import { position } from './position';

/** Padding at the edges of tracking maps, as on phones. */
const trackingPadding = 20;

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

/** Calls `onDrag` once the pointer has moved a few pixels, so that a shaky tap isn't mistaken for a drag. */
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
