import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const window = dimensions.fullWidth;

export const NetBankingLoader = loader(window, 760, [
  [20, 18, 16, 16, 8],
  [48, 18, 130, 16, 4],
  ...Array.from({ length: 12 }, (_, index): Block => [20, 70 + index * 56, window - 40, 24, 6]),
]);

export const PaymentsLoader = loader(window, 600, [
  [20, 18, 16, 16, 8],
  [48, 18, 150, 16, 4],
  ...Array.from({ length: 8 }, (_, index) => 72 + index * 62).flatMap((y): Block[] => [
    [20, y, 28, 28, 6],
    [62, y + 6, window * 0.6 - 20, 16, 4],
    [window - 60, y + 8, 40, 12, 4],
  ]),
]);
