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

/** The smallest blocks are houses. Some larger ones are one building or a park, which covers the lanes inside. */
const houseColor = (random: number) => colors.houses[Math.floor(random * colors.houses.length)];
const largeBlockColor = (random: number) => {
  if (random < 0.2) return colors.houses[0];
  return random > 0.9 ? colors.park : undefined;
};
const largestBlockColor = (random: number) => (random > 0.94 ? colors.park : undefined);

/** The streets, houses and parks of an invented town on one map tile. Replaces the image from a map service. */
export const rectanglesOnTile = (column: number, row: number, zoom: number): Rectangle[] => {
  const tiles = 2 ** zoom;
  const lastRank = zoom + 2;
  const streetsNear = (tile: number) => streetsBetween((tile - 1) / tiles, (tile + 2) / tiles, lastRank);
  const vertical = streetsNear(column);
  const horizontal = streetsNear(row);
  /** 0 for the narrowest lanes on the tile. */
  const sizeOf = ({ rank }: Street) => lastRank - rank;
  const widthOf = (street: Street) => widths[sizeOf(street)] ?? widest;
  /** Where the middle of a street is, in pixels from the edge of the tile. */
  const pixelOf = ({ at }: Street, tile: number) => (at * tiles - tile) * tileSize;

  /** The spaces between neighbouring streets, in pixels from the edge of the tile. */
  const gapsOf = (streets: Street[], tile: number) =>
    streets.slice(1).map((end, index) => {
      const start = streets[index] ?? end;
      const from = pixelOf(start, tile) + widthOf(start) / 2;
      const to = pixelOf(end, tile) - widthOf(end) / 2;
      return { from, size: Math.max(0, to - from), seed: start.at + 7 * end.at };
    });
  /** The blocks between all streets that have at least this size. Blocks without a colour aren't drawn. */
  const blocksBetween = (smallestSize: number, colorOf: (random: number) => string | undefined): Rectangle[] => {
    const isBorder = (street: Street) => sizeOf(street) >= smallestSize;
    const rowGaps = gapsOf(horizontal.filter(isBorder), row);
    return gapsOf(vertical.filter(isBorder), column).flatMap((columnGap) =>
      rowGaps.flatMap((rowGap) => {
        const color = colorOf(randomFrom(columnGap.seed + 3 * rowGap.seed));
        return color ? { x: columnGap.from, y: rowGap.from, width: columnGap.size, height: rowGap.size, color } : [];
      }),
    );
  };

  const isMainRoad = (street: Street) => sizeOf(street) >= widths.length;
  const length = tileSize + 1;
  return [
    ...vertical.filter(isMainRoad).map((road) => {
      const x = pixelOf(road, column) - widest / 2;
      return { x, y: 0, width: widest, height: length, color: colors.road };
    }),
    ...horizontal.filter(isMainRoad).map((road) => {
      const y = pixelOf(road, row) - widest / 2;
      return { x: 0, y, width: length, height: widest, color: colors.road };
    }),
    // Later blocks cover earlier ones, so a park hides the houses and lanes inside it.
    ...blocksBetween(0, houseColor),
    ...blocksBetween(1, largeBlockColor),
    ...blocksBetween(2, largestBlockColor),
  ].filter(isOnTile);
};
