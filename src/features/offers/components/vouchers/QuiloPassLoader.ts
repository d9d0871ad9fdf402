import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const inner = dimensions.fullWidth - 30;

/** The skeleton of `BuyVoucher`. */
export const QuiloPassLoader = loader(inner, 561, [
  // The pass: title and logo, benefits, link to the terms, price and saving.
  [15, 15, 150, 20, 4],
  [inner - 43, 11, 28, 28, 14],
  ...[0.8, 0.65, 0.7, 0.5].map((part, index): Block => [15, 60 + index * 26, inner * part, 14, 4]),
  [15, 168, 80, 12, 4],
  [15, 194, inner - 30, 1, 0],
  [15, 210, 120, 24, 4],
  [145, 216, 80, 14, 4],
  [15, 244, 170, 14, 4],
  [0, 280, inner, 1, 0],
  // What is included, with a link to the vouchers.
  [0, 300, 150, 18, 4],
  ...[0, 1, 2, 3, 4].map((index): Block => [0, 332 + index * 24, inner * (index % 2 ? 0.5 : 0.62), 14, 4]),
  [0, 456, 140, 18, 4],
  // The button and its note.
  [0, 488, inner, 48, 8],
  [inner * 0.15, 545, inner * 0.7, 12, 4],
]);
