import type { Amount } from '@/constants/records/values';
import { grids, TWO_GRID } from '@/ui/tokens/dimensions';

export type GridType = (typeof grids)[keyof typeof grids];

const gridOf = (tilesInRow: number): GridType =>
  tilesInRow in grids ? grids[tilesInRow as keyof typeof grids] : TWO_GRID;

/** Each setting is the number of tiles in one row. The last one applies to all remaining tiles. */
export const tileRows = <Tile>(tiles: Tile[], settings: Amount[]) => {
  let start = 0;
  const rows = (settings.length ? settings : [2]).map((setting, index, { length }) => {
    const grideType = gridOf(Math.trunc(Number(setting)));
    const count = { one: 1, two: 2, three: 3 }[grideType];
    const data = tiles.slice(start, index === length - 1 ? undefined : start + count);
    start += count;
    return { grideType, data };
  });
  return rows.filter(({ data }) => data.length > 0);
};
