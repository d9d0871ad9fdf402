import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const window = dimensions.fullWidth;
const inner = window - 30;
const centred = (block: Omit<Block, 'x'>): Block => ({ x: (window - block.width) / 2, ...block });

/** The outline of a card, with an icon and four lines of text. */
const card = (y: number): Block[] => [
  { x: 15, y, width: inner, height: 1.5, radius: 1 },
  { x: 15, y: y + 132, width: inner, height: 1.5, radius: 1 },
  { x: 15, y, width: 1.5, height: 132, radius: 1 },
  { x: window - 16.5, y, width: 1.5, height: 132, radius: 1 },
  { x: 30, y: y + 16, width: 20, height: 20 },
  { x: 60, y: y + 18, width: inner * 0.5, height: 16 },
  { x: 30, y: y + 50, width: inner * 0.4, height: 14 },
  { x: 30, y: y + 78, width: inner - 30, height: 11, radius: 3 },
  { x: 30, y: y + 98, width: inner * 0.6, height: 11, radius: 3 },
];

/** The skeleton of `LoyaltyScreen` and `RewardsTabScreen`. */
export const LoyaltySkeleton = loader(window, 832, [
  // The logo and the balance.
  { x: window / 2 - 20, y: 70, width: 40, height: 40, radius: 20 },
  centred({ y: 122, width: 150, height: 14 }),
  centred({ y: 146, width: 110, height: 32 }),
  centred({ y: 188, width: 170, height: 14 }),
  centred({ y: 214, width: 120, height: 14 }),
  ...card(250),
  ...card(400),
  // The questions, with a link to all of them.
  { x: 15, y: 556, width: 70, height: 18 },
  ...[0, 1, 2, 3, 4].flatMap((row) => [
    { x: 15, y: 592 + row * 43, width: inner * (row % 2 ? 0.55 : 0.7), height: 14 },
    { x: window - 27, y: 593 + row * 43, width: 12, height: 12, radius: 3 },
    { x: 15, y: 619 + row * 43, width: inner, height: 1, radius: 0 },
  ]),
  { x: 15, y: 812, width: 90, height: 14 },
]);
