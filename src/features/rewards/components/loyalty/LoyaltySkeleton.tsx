import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const window = dimensions.fullWidth;
const inner = window - 30;
const centred = (y: number, width: number, height: number): Block => [(window - width) / 2, y, width, height, 4];

/** The outline of a card, with an icon and four lines of text. */
const card = (y: number): Block[] => [
  [15, y, inner, 1.5, 1],
  [15, y + 132, inner, 1.5, 1],
  [15, y, 1.5, 132, 1],
  [window - 16.5, y, 1.5, 132, 1],
  [30, y + 16, 20, 20, 4],
  [60, y + 18, inner * 0.5, 16, 4],
  [30, y + 50, inner * 0.4, 14, 4],
  [30, y + 78, inner - 30, 11, 3],
  [30, y + 98, inner * 0.6, 11, 3],
];

/** The skeleton of `LoyaltyScreen` and `RewardsTabScreen`. */
export const LoyaltySkeleton = loader(window, 832, [
  // The logo and the balance.
  [window / 2 - 20, 70, 40, 40, 20],
  centred(122, 150, 14),
  centred(146, 110, 32),
  centred(188, 170, 14),
  centred(214, 120, 14),
  ...card(250),
  ...card(400),
  // The questions, with a link to all of them.
  [15, 556, 70, 18, 4],
  ...[0, 1, 2, 3, 4].flatMap((row): Block[] => [
    [15, 592 + row * 43, inner * (row % 2 ? 0.55 : 0.7), 14, 4],
    [window - 27, 593 + row * 43, 12, 12, 3],
    [15, 619 + row * 43, inner, 1, 0],
  ]),
  [15, 812, 90, 14, 4],
]);
