import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const window = dimensions.fullWidth;
const inner = window - 30;

export const BogoBannerLoader = loader(window, 180, [[15, 15, inner, 160, 12]]);

export const GiveawayBannerLoader = loader(window, 120, [[15, 15, inner, 90, 12]]);

const card = (window - 45) / 2;
export const BestsellerLoader = loader(window, 240, [
  [15, 15, 120, 20, 4],
  ...[15, 30 + card].flatMap((x): Block[] => [
    [x, 50, card, 120, 12],
    [x + 10, 180, card - 20, 15, 4],
    [x + 10, 202, card - 60, 12, 4],
  ]),
]);

const half = (inner - 15) / 2;
const third = (inner - 30) / 3;
export const CategoryLoader = loader(window, 765, [
  [15, 15, 250, 20, 4],
  [window - 35, 15, 20, 20, 4],
  [15, 55, half, 180, 12],
  [30 + half, 55, half, 180, 12],
  [15, 250, inner, 150, 12],
  ...[0, 1, 2].map((i): Block => [15 + i * (third + 15), 415, third, 120, 12]),
  [15, 550, half, 200, 12],
  [30 + half, 550, half, 200, 12],
]);

const text = window - 145;
export const FeaturedItemLoader = loader(window, 525, [
  [15, 15, 150, 20, 4],
  [window - 35, 15, 20, 20, 4],
  ...[55, 220, 385].flatMap((y): Block[] => [
    [15, y, 18, 18, 3],
    [40, y, text - 30, 18, 4],
    [15, y + 30, text, 12, 4],
    [15, y + 50, text - 40, 12, 4],
    [15, y + 75, 60, 15, 4],
    [window - 115, y, 100, 100, 12],
    [window - 105, y + 105, 80, 30, 8],
  ]),
]);

/** The whole menu. Unlike the other skeletons, it has a fixed width. */
export const MenuLoader = loader(400, 1476, [
  [16, 16, 368, 100, 8],
  [16, 128, 368, 70, 8],

  [16, 222, 120, 20, 4],
  ...[16, 170.4, 324.8].flatMap((x): Block[] => [
    [x, 254, 142.4, 100, 8],
    [x, 364, 128.16, 15, 4],
    [x, 386, 85.44, 12, 4],
  ]),

  [16, 444, 220, 20, 4],
  [364, 444, 20, 20, 4],
  [16, 476, 178, 120, 8],
  [206, 476, 178, 120, 8],
  [16, 608, 368, 120, 8],

  [16, 740, 150, 20, 4],
  [364, 740, 20, 20, 4],
  [16, 772, 200, 18, 4],
  [16, 797, 50, 14, 4],
  [16, 822, 220, 12, 4],
  [16, 840, 180, 12, 4],
  [294, 782, 80, 80, 8],
  [294, 867, 80, 30, 6],
  ...(
    [
      [914, 180],
      [1036, 210],
    ] as const
  ).flatMap(([y, title]): Block[] => [
    [16, y, title, 18, 4],
    [16, y + 25, 50, 14, 4],
    [16, y + 50, 258, 12, 4],
    [294, y + 40, 80, 30, 6],
  ]),

  [16, 1176, 180, 20, 4],
  [16, 1208, 178, 90, 8],
  [206, 1208, 178, 90, 8],
  [16, 1328, 160, 20, 4],
  [16, 1360, 368, 100, 8],
]);
