import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const window = dimensions.fullWidth;
const inner = window - 30;
const tab = (inner - 16) / 3;

/** The owned pass: its card, the modes, and three vouchers. */
export const ActiveQuiloPassVouchersLoader = loader(window, 689, [
  [15, 15, 160, 18, 4],
  [15, 52, 130, 16, 4],
  [window - 115, 48, 100, 26, 13],
  [15, 92, inner * 0.75, 20, 4],
  [15, 130, 110, 34, 4],
  [window - 125, 130, 110, 34, 4],
  ...[0, 1, 2].map((place): Block => [15 + place * (tab + 8), 190, tab, 28, 5]),
  ...[0, 1, 2].flatMap((place): Block[] => {
    const top = 240 + place * 148;
    return [
      [15, top, inner * 0.6, 16, 4],
      [15, top + 22, inner * 0.4, 16, 4],
      [15, top + 48, inner * 0.7, 10, 3],
      [15, top + 64, inner * 0.5, 10, 3],
      [15, top + 86, inner, 2, 1],
      [15, top + 104, 80, 14, 4],
      [window - 115, top + 98, 100, 28, 14],
    ];
  }),
]);

/** The pass on sale: its card, what it includes, and the button. */
export const QuiloPassLoader = loader(inner, 561, [
  [15, 15, 150, 20, 4],
  [inner - 43, 11, 28, 28, 14],
  ...[0.8, 0.65, 0.7, 0.5].map((part, place): Block => [15, 60 + place * 26, inner * part, 14, 4]),
  [15, 168, 80, 12, 4],
  [15, 194, inner - 30, 1, 0],
  [15, 210, 120, 24, 4],
  [145, 216, 80, 14, 4],
  [15, 244, 170, 14, 4],
  [0, 280, inner, 1, 0],
  [0, 300, 150, 18, 4],
  ...[0, 1, 2, 3, 4].map((place): Block => [0, 332 + place * 24, inner * (place % 2 ? 0.5 : 0.62), 14, 4]),
  [0, 456, 140, 18, 4],
  [0, 488, inner, 48, 8],
  [inner * 0.15, 545, inner * 0.7, 12, 4],
]);
