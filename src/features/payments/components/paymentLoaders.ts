import { range } from 'es-toolkit/math/range';
import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const { fullWidth } = dimensions;

/** The arrow and the title of the header. */
const header = (titleWidth: number): Block[] => [
  { x: 20, y: 18, width: 16, height: 16, radius: 8 },
  { x: 48, y: 18, width: titleWidth, height: 16 },
];

const bankRow = (y: number): Block => ({ x: 20, y, width: fullWidth - 40, height: 24, radius: 6 });

/** The logo of a card or UPI id, its number and "Delete". */
const savedMethodRow = (y: number): Block[] => [
  { x: 20, y, width: 28, height: 28, radius: 6 },
  { x: 62, y: y + 6, width: fullWidth * 0.6 - 20, height: 16 },
  { x: fullWidth - 60, y: y + 8, width: 40, height: 12 },
];

export const NetBankingLoader = loader(fullWidth, 760, [
  ...header(130),
  ...range(12).map((index) => bankRow(70 + index * 56)),
]);

export const PaymentsLoader = loader(fullWidth, 600, [
  ...header(150),
  ...range(8).flatMap((index) => savedMethodRow(72 + index * 62)),
]);
