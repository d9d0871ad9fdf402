import { dimensions, ONE_GRID, THREE_GRID, TWO_GRID } from '@/ui/tokens/dimensions';

export const TILE_GAP = 8;
/** The width that the tiles of one row share. */
const rowWidth = dimensions.fullWidth - 50;
const tileSize = (width: number, aspectRatio: number) => ({ width, height: width / aspectRatio });

export const tileSizes = {
  [ONE_GRID]: tileSize(rowWidth, 2.61),
  [TWO_GRID]: tileSize((rowWidth - TILE_GAP) / 2, 1.113),
  [THREE_GRID]: tileSize((rowWidth - 2 * TILE_GAP) / 3, 1.124),
};
