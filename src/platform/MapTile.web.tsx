import type { TileComponentProps } from 'pigeon-maps';
import { rectanglesOnTile } from './mapTown.web';

/** One pixel larger than a tile, so that no gaps show between tiles. */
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
      {rectanglesOnTile(column, row, zoom).map(({ color, ...rectangle }, index) => (
        <rect key={index} {...rectangle} rx={2} fill={color} />
      ))}
    </svg>
  );
};
