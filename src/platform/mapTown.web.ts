/** A street as the place where it crosses the world, from 0 to 1. The lower its rank, the wider it is. */
export interface Street {
  at: number;
  rank: number;
}

export interface Ground {
  x: number;
  y: number;
  width: number;
  height: number;
  color: string;
}

const tileSize = 256;
/** From the smallest lane to the great roads, in pixels. */
const widths = [3, 6, 8, 11, 15];
const widest = 15;

const colors = { houses: ['#ece8e1', '#e8e4dc', '#efeae0', '#e9e6e3'], park: '#cfe8c8', road: '#fbe2a4' };

/** A number between 0 and 1, always the same for the same place. */
const chance = (place: number) => {
  const noise = Math.sin(place * 127_773.1) * 43_758.5453;
  return noise - Math.floor(noise);
};

/** Each street splits the block in which it lies: zooming in adds lanes and leaves the larger streets where they are. */
export const streetsBetween = (from: number, to: number, lastRank: number): Street[] => {
  const split = (start: number, end: number, rank: number): Street[] => {
    if (rank > lastRank || end < from || start > to) return [];
    const at = start + (end - start) * (0.38 + 0.24 * chance(start + end));
    return [...split(start, at, rank + 1), { at, rank }, ...split(at, end, rank + 1)];
  };
  return split(0, 1, 0);
};

/** The streets near a tile enclose many blocks beside it: drawn as well, they make the map slow to move. */
const isOnTile = ({ x, y, width, height }: Ground) => x <= tileSize && y <= tileSize && x + width > 0 && y + height > 0;

/** An invented town, calm to look at, in place of the pictures that a map service would send for a tile. */
export const townOnTile = (column: number, row: number, zoom: number): Ground[] => {
  const tiles = 2 ** zoom;
  const smallest = zoom + 2;
  const streetsNear = (tile: number) => streetsBetween((tile - 1) / tiles, (tile + 2) / tiles, smallest);
  const columns = streetsNear(column);
  const rows = streetsNear(row);
  const widthOf = ({ rank }: Street) => widths[smallest - rank] ?? widest;

  /** What lies between two neighbouring streets, in pixels of the tile. */
  const gapsOf = (streets: Street[], tile: number) =>
    streets.slice(1).map((end, index) => {
      const start = streets[index] ?? end;
      const from = (start.at * tiles - tile) * tileSize + widthOf(start) / 2;
      const to = (end.at * tiles - tile) * tileSize - widthOf(end) / 2;
      return { from, size: Math.max(0, to - from), place: start.at + 7 * end.at };
    });
  const blocksDownTo = (rank: number, colorOf: (luck: number) => string | undefined): Ground[] => {
    const isDrawn = (street: Street) => street.rank <= rank;
    const gaps = gapsOf(rows.filter(isDrawn), row);
    return gapsOf(columns.filter(isDrawn), column).flatMap((across) =>
      gaps.flatMap((down) => {
        const color = colorOf(chance(across.place + 3 * down.place));
        return color ? { x: across.from, y: down.from, width: across.size, height: down.size, color } : [];
      }),
    );
  };

  const isRoad = ({ rank }: Street) => smallest - rank >= widths.length;
  const start = ({ at }: Street, tile: number) => (at * tiles - tile) * tileSize - widest / 2;
  const length = tileSize + 1;
  return [
    ...columns.filter(isRoad).map((road) => ({ x: start(road, column), y: 0, width: widest, height: length })),
    ...rows.filter(isRoad).map((road) => ({ x: 0, y: start(road, row), width: length, height: widest })),
  ]
    .map((road) => ({ ...road, color: colors.road }))
    .concat(
      blocksDownTo(smallest, (luck) => colors.houses[Math.floor(luck * colors.houses.length)]),
      // Larger blocks without lanes: big buildings and parks.
      blocksDownTo(smallest - 1, (luck) => (luck < 0.2 ? colors.houses[0] : luck > 0.9 ? colors.park : undefined)),
      blocksDownTo(smallest - 2, (luck) => (luck > 0.94 ? colors.park : undefined)),
    )
    .filter(isOnTile);
};
