interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
  color: string;
}

/** A straight street across the whole map. */
export interface Street {
  /** The street's x or y coordinate on the map, from 0 to 1. */
  at: number;
  /** 0 for the narrowest lanes. */
  size: number;
}

interface StreetOnTile extends Street {
  /** In pixels from the edge of the tile. */
  middle: number;
}

export const tileSize = 256;
/** One pixel larger than a tile, so that no gaps show between tiles. */
export const drawnSize = tileSize + 1;
const colors = { houses: ['#ece8e1', '#e8e4dc', '#efeae0', '#e9e6e3'], park: '#cfe8c8', road: '#fbe2a4' };

/** The widths of streets of size 0 to 4, in pixels. Streets of any larger size are main roads. */
const streetWidths = [3, 6, 8, 11, 15];
const roadWidth = 15;
const isMainRoad = ({ size }: Street) => size >= streetWidths.length;
const widthOf = ({ size }: Street) => streetWidths[size] ?? roadWidth;

/** A random-looking number between 0 and 1 that is always the same for the same seed. */
const randomFrom = (seed: number) => {
  const noise = Math.sin(seed * 127_773.1) * 43_758.5453;
  return noise - Math.floor(noise);
};

/**
 * The largest street splits the map in two, the next smaller ones split each half, and so on. This way, zooming in adds
 * smaller streets without moving the others. Omits streets that are far from the area between `from` and `to`.
 */
export const streetsBetween = (from: number, to: number, largestSize: number): Street[] => {
  const split = (start: number, end: number, size: number): Street[] => {
    if (size < 0 || end < from || start > to) return [];
    const nearMiddle = 0.38 + 0.24 * randomFrom(start + end);
    const at = start + (end - start) * nearMiddle;
    return [...split(start, at, size - 1), { at, size }, ...split(at, end, size - 1)];
  };
  return split(0, 1, largestSize);
};

/** The vertical streets of a column of tiles, or the horizontal streets of a row. */
const streetsOnTile = (columnOrRow: number, zoom: number): StreetOnTile[] => {
  const tileCount = 2 ** zoom;
  // Each zoom level doubles the map, which makes room for another size of streets.
  const largestSize = zoom + 2;
  // Include the neighbouring tiles, because blocks can extend beyond the edge.
  const streets = streetsBetween((columnOrRow - 1) / tileCount, (columnOrRow + 2) / tileCount, largestSize);
  return streets.map((street) => ({ ...street, middle: (street.at * tileCount - columnOrRow) * tileSize }));
};

const verticalRoad = ({ middle }: StreetOnTile): Rectangle => {
  return { x: middle - roadWidth / 2, y: 0, width: roadWidth, height: drawnSize, color: colors.road };
};
const horizontalRoad = ({ middle }: StreetOnTile): Rectangle => {
  return { x: 0, y: middle - roadWidth / 2, width: drawnSize, height: roadWidth, color: colors.road };
};

/** The spaces between neighbouring streets, in pixels from the edge of the tile. */
const gapsBetween = (streets: StreetOnTile[]) =>
  streets.slice(1).map((next, index) => {
    const previous = streets[index] ?? next;
    const start = previous.middle + widthOf(previous) / 2;
    const end = next.middle - widthOf(next) / 2;
    return { start, length: Math.max(0, end - start), seed: previous.at + 7 * next.at };
  });

/** Creates the blocks between all streets of at least `smallestSize`. Omits blocks without a colour. */
const blocksBetween = (
  vertical: StreetOnTile[],
  horizontal: StreetOnTile[],
  smallestSize: number,
  colorOf: (random: number) => string | undefined,
): Rectangle[] => {
  const isBorder = ({ size }: Street) => size >= smallestSize;
  const columns = gapsBetween(vertical.filter(isBorder));
  const rows = gapsBetween(horizontal.filter(isBorder));
  return columns.flatMap((column) =>
    rows.flatMap((row) => {
      const color = colorOf(randomFrom(column.seed + 3 * row.seed));
      return color ? { x: column.start, y: row.start, width: column.length, height: row.length, color } : [];
    }),
  );
};

const houseColor = (random: number) => colors.houses[Math.floor(random * colors.houses.length)];
/** The colour of a large building or a park. `undefined` keeps the smaller blocks visible. */
const largeBlockColor = (random: number) => {
  if (random < 0.2) return colors.houses[0];
  return random > 0.9 ? colors.park : undefined;
};
const largestBlockColor = (random: number) => (random > 0.94 ? colors.park : undefined);

/** Rectangles outside the tile aren't drawn, because they would make the map slow. */
const isOnTile = ({ x, y, width, height }: Rectangle) =>
  x <= tileSize && y <= tileSize && x + width > 0 && y + height > 0;

/**
 * One tile of an invented town, which replaces the image from a map service. Contains only main roads and blocks. The
 * smaller streets are the white background between the blocks.
 */
export const rectanglesOnTile = (column: number, row: number, zoom: number): Rectangle[] => {
  const vertical = streetsOnTile(column, zoom);
  const horizontal = streetsOnTile(row, zoom);
  return [
    ...vertical.filter(isMainRoad).map(verticalRoad),
    ...horizontal.filter(isMainRoad).map(horizontalRoad),
    ...blocksBetween(vertical, horizontal, 0, houseColor),
    // These cover the houses and lanes inside them.
    ...blocksBetween(vertical, horizontal, 1, largeBlockColor),
    ...blocksBetween(vertical, horizontal, 2, largestBlockColor),
  ].filter(isOnTile);
};
