import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const windowWidth = dimensions.fullWidth;
/** Without the margins of 15 at both sides. */
const fullWidth = windowWidth - 30;

// Each block is [x, y, width, height, corner radius].

export const BogoBannerLoader = loader(windowWidth, 180, [[15, 15, fullWidth, 160, 12]]);

export const GiveawayBannerLoader = loader(windowWidth, 120, [[15, 15, fullWidth, 90, 12]]);

const halfWidth = (fullWidth - 15) / 2;
const thirdWidth = (fullWidth - 30) / 3;

/** A picture with two lines of text below. */
const bestseller = (x: number): Block[] => [
  [x, 50, halfWidth, 120, 12],
  [x + 10, 180, halfWidth - 20, 15, 4],
  [x + 10, 202, halfWidth - 60, 12, 4],
];
export const BestsellerLoader = loader(windowWidth, 240, [
  [15, 15, 120, 20, 4],
  ...bestseller(15),
  ...bestseller(30 + halfWidth),
]);

export const CategoryLoader = loader(windowWidth, 765, [
  // The title and a button next to it.
  [15, 15, 250, 20, 4],
  [windowWidth - 35, 15, 20, 20, 4],
  // Four rows of tiles.
  [15, 55, halfWidth, 180, 12],
  [30 + halfWidth, 55, halfWidth, 180, 12],
  [15, 250, fullWidth, 150, 12],
  [15, 415, thirdWidth, 120, 12],
  [30 + thirdWidth, 415, thirdWidth, 120, 12],
  [45 + 2 * thirdWidth, 415, thirdWidth, 120, 12],
  [15, 550, halfWidth, 200, 12],
  [30 + halfWidth, 550, halfWidth, 200, 12],
]);

const textWidth = windowWidth - 145;

/** The mark for the food type, the name, three lines of text, the picture and the add button. */
const featuredItem = (y: number): Block[] => [
  [15, y, 18, 18, 3],
  [40, y, textWidth - 30, 18, 4],
  [15, y + 30, textWidth, 12, 4],
  [15, y + 50, textWidth - 40, 12, 4],
  [15, y + 75, 60, 15, 4],
  [windowWidth - 115, y, 100, 100, 12],
  [windowWidth - 105, y + 105, 80, 30, 8],
];
export const FeaturedItemLoader = loader(windowWidth, 525, [
  [15, 15, 150, 20, 4],
  [windowWidth - 35, 15, 20, 20, 4],
  ...featuredItem(55),
  ...featuredItem(220),
  ...featuredItem(385),
]);

/** A small picture with two lines of text below. */
const menuTile = (x: number): Block[] => [
  [x, 254, 142.4, 100, 8],
  [x, 364, 128.16, 15, 4],
  [x, 386, 85.44, 12, 4],
];

/** The name, the price, a line of text and the add button. */
const menuItem = (y: number, nameWidth: number): Block[] => [
  [16, y, nameWidth, 18, 4],
  [16, y + 25, 50, 14, 4],
  [16, y + 50, 258, 12, 4],
  [294, y + 40, 80, 30, 6],
];

/** The whole menu. Unlike the other skeletons, it has a fixed width. */
export const MenuLoader = loader(400, 1476, [
  // Two banners.
  [16, 16, 368, 100, 8],
  [16, 128, 368, 70, 8],

  // A title and three cards.
  [16, 222, 120, 20, 4],
  ...menuTile(16),
  ...menuTile(170.4),
  ...menuTile(324.8),

  // A title, a button and three tiles.
  [16, 444, 220, 20, 4],
  [364, 444, 20, 20, 4],
  [16, 476, 178, 120, 8],
  [206, 476, 178, 120, 8],
  [16, 608, 368, 120, 8],

  // A title, a button and three dishes. The first one has a picture and two lines of text.
  [16, 740, 150, 20, 4],
  [364, 740, 20, 20, 4],
  [16, 772, 200, 18, 4],
  [16, 797, 50, 14, 4],
  [16, 822, 220, 12, 4],
  [16, 840, 180, 12, 4],
  [294, 782, 80, 80, 8],
  [294, 867, 80, 30, 6],
  ...menuItem(914, 180),
  ...menuItem(1036, 210),

  // A title and two tiles, then a title and a banner.
  [16, 1176, 180, 20, 4],
  [16, 1208, 178, 90, 8],
  [206, 1208, 178, 90, 8],
  [16, 1328, 160, 20, 4],
  [16, 1360, 368, 100, 8],
]);
