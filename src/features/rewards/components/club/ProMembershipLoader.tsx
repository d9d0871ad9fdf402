import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const window = dimensions.fullWidth;
const inner = window - 30;

/** The skeleton of `ClubPage`. */
export const ProMembershipLoader = loader(window, 985, [
  // The outline of the brand-coloured card, with the logo and two lines of text.
  [window * 0.05, 70, window * 0.9, 2, 1],
  [window * 0.05, 238, window * 0.9, 2, 1],
  [window * 0.05, 70, 2, 170, 1],
  [window * 0.95 - 2, 70, 2, 170, 1],
  [window / 2 - 33, 92, 66, 66, 33],
  [window / 2 - 70, 174, 140, 14, 4],
  [window / 2 - 95, 200, 190, 14, 4],
  // The benefits, each with its icon.
  [15, 266, 200, 18, 4],
  ...[0, 1, 2, 3, 4, 5].flatMap((row): Block[] => [
    [15, 304 + row * 55, 40, 40, 8],
    [67, 308 + row * 55, inner * 0.5, 14, 4],
    [67, 328 + row * 55, inner * 0.7, 10, 3],
  ]),
  // The questions, each with an arrow and a line below.
  [15, 640, 70, 18, 4],
  ...[0, 1, 2, 3, 4, 5].flatMap((row): Block[] => [
    [15, 676 + row * 37, inner * 0.6, 12, 4],
    [window - 25, 677 + row * 37, 10, 10, 3],
    [15, 700 + row * 37, inner, 1, 0],
  ]),
  // The button and its note.
  [15, 906, inner, 48, 8],
  [window / 2 - 90, 964, 180, 12, 4],
]);
