/** A straight street across the whole map. `at` is its x or y from 0 to 1. Streets with a lower rank are wider. */
export interface Street {
  at: number;
  rank: number;
}

export interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
  color: string;
}

const tileSize = 256;
/** Street widths in pixels, from the smallest lane to the main roads. */
const widths = [3, 6, 8, 11, 15];
const widest = 15;

const colors = { houses: ['#ece8e1', '#e8e4dc', '#efeae0', '#e9e6e3'], park: '#cfe8c8', road: '#fbe2a4' };

/** A random-looking number between 0 and 1 that is always the same for the same seed. */
const randomFrom = (seed: number) => {
  const noise = Math.sin(seed * 127_773.1) * 43_758.5453;
  return noise - Math.floor(noise);
};

/** Each street splits a block in two, so zooming in adds smaller streets without moving the larger ones. */
export const streetsBetween = (from: number, to: number, lastRank: number): Street[] => {
  const split = (start: number, end: number, rank: number): Street[] => {
    if (rank > lastRank || end < from || start > to) return [];
    const at = start + (end - start) * (0.38 + 0.24 * randomFrom(start + end));
    return [...split(start, at, rank + 1), { at, rank }, ...split(at, end, rank + 1)];
  };
  return split(0, 1, 0);
};

/** Rectangles outside the tile aren't drawn, because they would make the map slow. */
const isOnTile = ({ x, y, width, height }: Rectangle) =>
  x <= tileSize && y <= tileSize && x + width > 0 && y + height > 0;

/** The streets, houses and parks of an invented town on one map tile. Replaces the image from a map service. */
export const rectanglesOnTile = (column: number, row: number, zoom: number): Rectangle[] => {
  const tiles = 2 ** zoom;
  const smallest = zoom + 2;
  const streetsNear = (tile: number) => streetsBetween((tile - 1) / tiles, (tile + 2) / tiles, smallest);
  const columns = streetsNear(column);
  const rows = streetsNear(row);
  const widthOf = ({ rank }: Street) => widths[smallest - rank] ?? widest;

  /** The spaces between neighbouring streets, in pixels from the edge of the tile. */
  const gapsOf = (streets: Street[], tile: number) =>
    streets.slice(1).map((end, index) => {
      const start = streets[index] ?? end;
      const from = (start.at * tiles - tile) * tileSize + widthOf(start) / 2;
      const to = (end.at * tiles - tile) * tileSize - widthOf(end) / 2;
      return { from, size: Math.max(0, to - from), seed: start.at + 7 * end.at };
    });
  const blocksDownTo = (rank: number, colorOf: (random: number) => string | undefined): Rectangle[] => {
    const isDrawn = (street: Street) => street.rank <= rank;
    const gaps = gapsOf(rows.filter(isDrawn), row);
    return gapsOf(columns.filter(isDrawn), column).flatMap((across) =>
      gaps.flatMap((down) => {
        const color = colorOf(randomFrom(across.seed + 3 * down.seed));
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
      blocksDownTo(smallest, (random) => colors.houses[Math.floor(random * colors.houses.length)]),
      // Cover some lanes with big buildings and parks.
      blocksDownTo(smallest - 1, (random) =>
        random < 0.2 ? colors.houses[0] : random > 0.9 ? colors.park : undefined,
      ),
      blocksDownTo(smallest - 2, (random) => (random > 0.94 ? colors.park : undefined)),
    )
    .filter(isOnTile);
};
