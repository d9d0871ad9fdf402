import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const windowWidth = dimensions.fullWidth;
/** Without the margins of 15 points on both sides. */
const contentWidth = windowWidth - 30;

export const BogoBannerLoader = loader(windowWidth, 180, [
  { x: 15, y: 15, width: contentWidth, height: 160, radius: 12 },
]);

export const GiveawayBannerLoader = loader(windowWidth, 120, [
  { x: 15, y: 15, width: contentWidth, height: 90, radius: 12 },
]);

const halfWidth = (contentWidth - 15) / 2;
const thirdWidth = (contentWidth - 30) / 3;

/** A picture with two lines of text below. */
const bestseller = (x: number): Block[] => [
  { x, y: 50, width: halfWidth, height: 120, radius: 12 },
  { x: x + 10, y: 180, width: halfWidth - 20, height: 15 },
  { x: x + 10, y: 202, width: halfWidth - 60, height: 12 },
];
export const BestsellerLoader = loader(windowWidth, 240, [
  { x: 15, y: 15, width: 120, height: 20 },
  ...bestseller(15),
  ...bestseller(30 + halfWidth),
]);

export const CategoryLoader = loader(windowWidth, 765, [
  // The title and a button next to it.
  { x: 15, y: 15, width: 250, height: 20 },
  { x: windowWidth - 35, y: 15, width: 20, height: 20 },
  // Four rows of tiles.
  { x: 15, y: 55, width: halfWidth, height: 180, radius: 12 },
  { x: 30 + halfWidth, y: 55, width: halfWidth, height: 180, radius: 12 },
  { x: 15, y: 250, width: contentWidth, height: 150, radius: 12 },
  { x: 15, y: 415, width: thirdWidth, height: 120, radius: 12 },
  { x: 30 + thirdWidth, y: 415, width: thirdWidth, height: 120, radius: 12 },
  { x: 45 + 2 * thirdWidth, y: 415, width: thirdWidth, height: 120, radius: 12 },
  { x: 15, y: 550, width: halfWidth, height: 200, radius: 12 },
  { x: 30 + halfWidth, y: 550, width: halfWidth, height: 200, radius: 12 },
]);

const textWidth = windowWidth - 145;

/** The mark for the food type, the name, three lines of text, the picture and the add button. */
const featuredItem = (y: number): Block[] => [
  { x: 15, y, width: 18, height: 18, radius: 3 },
  { x: 40, y, width: textWidth - 30, height: 18 },
  { x: 15, y: y + 30, width: textWidth, height: 12 },
  { x: 15, y: y + 50, width: textWidth - 40, height: 12 },
  { x: 15, y: y + 75, width: 60, height: 15 },
  { x: windowWidth - 115, y, width: 100, height: 100, radius: 12 },
  { x: windowWidth - 105, y: y + 105, width: 80, height: 30, radius: 8 },
];
export const FeaturedItemLoader = loader(windowWidth, 525, [
  { x: 15, y: 15, width: 150, height: 20 },
  { x: windowWidth - 35, y: 15, width: 20, height: 20 },
  ...featuredItem(55),
  ...featuredItem(220),
  ...featuredItem(385),
]);

/** A small picture with two lines of text below. */
const menuTile = (x: number): Block[] => [
  { x, y: 254, width: 142.4, height: 100, radius: 8 },
  { x, y: 364, width: 128.16, height: 15 },
  { x, y: 386, width: 85.44, height: 12 },
];

/** The name, the price, a line of text and the add button. */
const menuItem = (y: number, nameWidth: number): Block[] => [
  { x: 16, y, width: nameWidth, height: 18 },
  { x: 16, y: y + 25, width: 50, height: 14 },
  { x: 16, y: y + 50, width: 258, height: 12 },
  { x: 294, y: y + 40, width: 80, height: 30, radius: 6 },
];

/** The whole menu. Unlike the other skeletons, it has a fixed width. */
export const MenuLoader = loader(400, 1476, [
  // Two banners.
  { x: 16, y: 16, width: 368, height: 100, radius: 8 },
  { x: 16, y: 128, width: 368, height: 70, radius: 8 },

  // A title and three cards.
  { x: 16, y: 222, width: 120, height: 20 },
  ...menuTile(16),
  ...menuTile(170.4),
  ...menuTile(324.8),

  // A title, a button and three tiles.
  { x: 16, y: 444, width: 220, height: 20 },
  { x: 364, y: 444, width: 20, height: 20 },
  { x: 16, y: 476, width: 178, height: 120, radius: 8 },
  { x: 206, y: 476, width: 178, height: 120, radius: 8 },
  { x: 16, y: 608, width: 368, height: 120, radius: 8 },

  // A title, a button and three dishes. The first one has a picture and two lines of text.
  { x: 16, y: 740, width: 150, height: 20 },
  { x: 364, y: 740, width: 20, height: 20 },
  { x: 16, y: 772, width: 200, height: 18 },
  { x: 16, y: 797, width: 50, height: 14 },
  { x: 16, y: 822, width: 220, height: 12 },
  { x: 16, y: 840, width: 180, height: 12 },
  { x: 294, y: 782, width: 80, height: 80, radius: 8 },
  { x: 294, y: 867, width: 80, height: 30, radius: 6 },
  ...menuItem(914, 180),
  ...menuItem(1036, 210),

  // A title and two tiles, then a title and a banner.
  { x: 16, y: 1176, width: 180, height: 20 },
  { x: 16, y: 1208, width: 178, height: 90, radius: 8 },
  { x: 206, y: 1208, width: 178, height: 90, radius: 8 },
  { x: 16, y: 1328, width: 160, height: 20 },
  { x: 16, y: 1360, width: 368, height: 100, radius: 8 },
]);
