import type { PigeonProps } from 'pigeon-maps';
import type { ReactNode } from 'react';
import type { MapViewProps } from './mapView.types';
import { toLatLng } from './mapZoom.web';

/**
 * Positions a marker's view. The map passes `left` and `top`. `x` and `y` are the point of the view that marks the
 * location, from 0 to 1.
 */
export const Pin = ({ left, top, x, y, children }: PigeonProps & { x: number; y: number; children: ReactNode }) => (
  <div style={{ position: 'absolute', left, top, transform: `translate(${-100 * x}%, ${-100 * y}%)` }}>{children}</div>
);

/** Not memoised, because `latLngToPixel` returns different results after each move but stays the same function. */
export const Line = ({ latLngToPixel, line }: PigeonProps & { line: NonNullable<MapViewProps['line']> }) => {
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

export const DefaultPin = ({ title }: { title?: string }) => (
  <svg role="img" aria-label={title} width="21" height="29" viewBox="0 0 26 36" style={{ display: 'block' }}>
    <title>{title}</title>
    <path d="M13 35C13 26 1 22 1 13a12 12 0 0 1 24 0c0 9-12 13-12 22Z" fill="#ea4335" stroke="#b31412" />
    <circle cx="13" cy="13" r="4.5" fill="#b31412" />
  </svg>
);

export const OwnPosition = ({ title }: { title: string }) => (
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
