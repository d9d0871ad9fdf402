import { loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const width = dimensions.fullWidth;

/** A skeleton of the cart's lines and charges. */
export const CartLoader = loader(width, 560, [
  { x: 0, y: 0, width, height: 12, radius: 0 },
  ...[0, 1, 2].flatMap((line) => {
    const y = 32 + line * 100;
    return [
      { x: 15, y, width: 14, height: 14 },
      { x: 15, y: y + 22, width: width * 0.5, height: 18 },
      { x: 15, y: y + 48, width: width * 0.35, height: 12 },
      { x: width - 105, y, width: 90, height: 32, radius: 8 },
      { x: width - 65, y: y + 44, width: 50, height: 16 },
    ];
  }),
  { x: 0, y: 340, width, height: 12, radius: 0 },
  { x: 15, y: 372, width: 120, height: 18 },
  ...[0, 1, 2].flatMap((row) => [
    { x: 15, y: 406 + row * 30, width: width * 0.4, height: 14 },
    { x: width - 75, y: 406 + row * 30, width: 60, height: 14 },
  ]),
]);
