import type { TileComponentProps } from 'pigeon-maps';
import { drawnSize, rectanglesOnTile, tileSize } from './mapTown.web';

export const MapTile = ({ tile }: TileComponentProps) => {
  const [column = 0, row = 0, zoom = 0] = tile.key.split('-').map(Number);
  const scale = drawnSize / tileSize;
  return (
    <svg
      aria-hidden
      viewBox={`0 0 ${drawnSize} ${drawnSize}`}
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
