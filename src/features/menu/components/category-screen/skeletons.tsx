import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const { fullWidth: width, fullHeight: height } = dimensions;

/** One dish: title, price, two lines of text, a picture and the add button. */
export const dishBlocks = (top: number): Block[] => [
  { x: 15, y: top, width: width * 0.42, height: 16 },
  { x: 15, y: top + 28, width: 60, height: 14 },
  { x: 15, y: top + 58, width: width * 0.5, height: 10 },
  { x: 15, y: top + 76, width: width * 0.4, height: 10 },
  { x: width - 135, y: top, width: 120, height: 120, radius: 14 },
  { x: width - 120, y: top + 105, width: 90, height: 32, radius: 8 },
];

/** Title, description, section chips, dishes and the menu button. */
const blocks: Block[] = [
  { x: 15, y: 6, width: width * 0.5, height: 22, radius: 5 },
  ...[0, 1, 2].map((line) => ({ x: 15, y: 42 + line * 16, width: width - 30 - line * 60, height: 9 })),
  ...[0, 1, 2].map((chip) => ({ x: 15 + chip * 100, y: 106, width: 90, height: 32, radius: 16 })),
  ...[0, 1, 2].flatMap((dish) => dishBlocks(170 + dish * 170)),
  { x: width - 115, y: height - 190, width: 100, height: 40, radius: 20 },
];

export const CategoryDetailSkeleton = loader(width, height - 100, blocks);
/** Not animated, so that the screen's transition stays smooth. */
export const CategoryDetailStaticSkeleton = loader(width, height - 100, blocks, { isStill: true });
