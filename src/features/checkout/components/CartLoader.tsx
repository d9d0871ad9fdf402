import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const width = dimensions.fullWidth;

/** A skeleton of the cart's lines and charges. */
export const CartLoader = loader(width, 560, [
  [0, 0, width, 12, 0],
  ...[0, 1, 2].flatMap((line): Block[] => {
    const y = 32 + line * 100;
    return [
      [15, y, 14, 14, 4],
      [15, y + 22, width * 0.5, 18, 4],
      [15, y + 48, width * 0.35, 12, 4],
      [width - 105, y, 90, 32, 8],
      [width - 65, y + 44, 50, 16, 4],
    ];
  }),
  [0, 340, width, 12, 0],
  [15, 372, 120, 18, 4],
  ...[0, 1, 2].flatMap((row): Block[] => [
    [15, 406 + row * 30, width * 0.4, 14, 4],
    [width - 75, 406 + row * 30, 60, 14, 4],
  ]),
]);
