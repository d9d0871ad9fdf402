import { dimensions, ONE_GRID, THREE_GRID, TWO_GRID } from '@/ui/tokens/dimensions';

const room = dimensions.fullWidth - 50;
const sized = (width: number, ratio: number) => ({ width, height: width / ratio });

export const tileSizes = {
  [ONE_GRID]: sized(room, 2.61),
  [TWO_GRID]: sized((room - 8) / 2, 1.113),
  [THREE_GRID]: sized((room - 16) / 3, 1.124),
};
