import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const { fullWidth: width, fullHeight: height } = dimensions;

/** One dish: title, price, two lines of text, a picture and the add button. */
export const dishBlocks = (top: number): Block[] => [
  [15, top, width * 0.42, 16, 4],
  [15, top + 28, 60, 14, 4],
  [15, top + 58, width * 0.5, 10, 4],
  [15, top + 76, width * 0.4, 10, 4],
  [width - 135, top, 120, 120, 14],
  [width - 120, top + 105, 90, 32, 8],
];

/** Title, description, section chips, dishes and the menu button. */
const blocks: Block[] = [
  [15, 6, width * 0.5, 22, 5],
  ...[0, 1, 2].map((line): Block => [15, 42 + line * 16, width - 30 - line * 60, 9, 4]),
  ...[0, 1, 2].map((chip): Block => [15 + chip * 100, 106, 90, 32, 16]),
  ...[0, 1, 2].flatMap((dish) => dishBlocks(170 + dish * 170)),
  [width - 115, height - 190, 100, 40, 20],
];

export const CategoryDetailSkeleton = loader(width, height - 100, blocks);
/** Not animated, so that the screen's transition stays smooth. */
export const CategoryDetailStaticSkeleton = loader(width, height - 100, blocks, true);
