import { loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const inner = dimensions.fullWidth - 30;

/** The skeleton of `BuyVoucher`. */
export const QuiloPassLoader = loader(inner, 561, [
  // The pass: title and logo, benefits, link to the terms, price and saving.
  { x: 15, y: 15, width: 150, height: 20 },
  { x: inner - 43, y: 11, width: 28, height: 28, radius: 14 },
  ...[0.8, 0.65, 0.7, 0.5].map((part, index) => ({ x: 15, y: 60 + index * 26, width: inner * part, height: 14 })),
  { x: 15, y: 168, width: 80, height: 12 },
  { x: 15, y: 194, width: inner - 30, height: 1, radius: 0 },
  { x: 15, y: 210, width: 120, height: 24 },
  { x: 145, y: 216, width: 80, height: 14 },
  { x: 15, y: 244, width: 170, height: 14 },
  { x: 0, y: 280, width: inner, height: 1, radius: 0 },
  // What is included, with a link to the vouchers.
  { x: 0, y: 300, width: 150, height: 18 },
  ...[0, 1, 2, 3, 4].map((row) => ({ x: 0, y: 332 + row * 24, width: inner * (row % 2 ? 0.5 : 0.62), height: 14 })),
  { x: 0, y: 456, width: 140, height: 18 },
  // The button and its note.
  { x: 0, y: 488, width: inner, height: 48, radius: 8 },
  { x: inner * 0.15, y: 545, width: inner * 0.7, height: 12 },
]);
