import type { Amount } from '@/constants/records/values';
import { grids } from '@/ui/tokens/dimensions';

export type GridType = (typeof grids)[keyof typeof grids];

type Columns = keyof typeof grids;

/** Rows of an unsupported size get two tiles. */
const readColumns = (setting: Amount) => {
  const columns = Math.trunc(Number(setting));
  return (columns in grids ? columns : 2) as Columns;
};

/** Each setting is the number of tiles in one row. The last setting applies to all remaining tiles. */
export const tileRows = <Tile>(tiles: Tile[], settings: Amount[]) => {
  const columnsOfRows: Columns[] = settings.length > 0 ? settings.map(readColumns) : [2];
  const rows: { grideType: GridType; data: Tile[] }[] = [];
  let start = 0;
  for (const [index, columns] of columnsOfRows.entries()) {
    const isLast = index === columnsOfRows.length - 1;
    const end = isLast ? tiles.length : start + columns;
    rows.push({ grideType: grids[columns], data: tiles.slice(start, end) });
    start = end;
  }
  return rows.filter(({ data }) => data.length > 0);
};
