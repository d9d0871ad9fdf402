import { range } from 'es-toolkit/math/range';
import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const { fullWidth } = dimensions;

/** The arrow and the title of the header. */
const header = (titleWidth: number): Block[] => [
  [20, 18, 16, 16, 8],
  [48, 18, titleWidth, 16, 4],
];

const bankRow = (y: number): Block => [20, y, fullWidth - 40, 24, 6];

/** The logo of a card or UPI id, its number and "Delete". */
const savedMethodRow = (y: number): Block[] => [
  [20, y, 28, 28, 6],
  [62, y + 6, fullWidth * 0.6 - 20, 16, 4],
  [fullWidth - 60, y + 8, 40, 12, 4],
];

export const NetBankingLoader = loader(fullWidth, 760, [
  ...header(130),
  ...range(12).map((index) => bankRow(70 + index * 56)),
]);

export const PaymentsLoader = loader(fullWidth, 600, [
  ...header(150),
  ...range(8).flatMap((index) => savedMethodRow(72 + index * 62)),
]);
