import type { TileComponentProps } from 'pigeon-maps';
import { townOnTile } from './mapTown.web';

/** One pixel more than a tile has: the ground would shine through between two of them. */
const size = 257;

export const MapTile = ({ tile }: TileComponentProps) => {
  const [column = 0, row = 0, zoom = 0] = tile.key.split('-').map(Number);
  const scale = size / 256;
  return (
    <svg
      aria-hidden
      viewBox={`0 0 ${size} ${size}`}
      style={{
        position: 'absolute',
        left: tile.left,
        top: tile.top,
        width: tile.width * scale,
        height: tile.height * scale,
        background: '#fff',
      }}
    >
      {townOnTile(column, row, zoom).map(({ color, ...ground }, index) => (
        <rect key={index} {...ground} rx={2} fill={color} />
      ))}
    </svg>
  );
};
