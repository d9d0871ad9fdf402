import { loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const window = dimensions.fullWidth;
const inner = window - 30;

/** The skeleton of `ClubPage`. */
export const ProMembershipLoader = loader(window, 985, [
  // The outline of the brand-coloured card, with the logo and two lines of text.
  { x: window * 0.05, y: 70, width: window * 0.9, height: 2, radius: 1 },
  { x: window * 0.05, y: 238, width: window * 0.9, height: 2, radius: 1 },
  { x: window * 0.05, y: 70, width: 2, height: 170, radius: 1 },
  { x: window * 0.95 - 2, y: 70, width: 2, height: 170, radius: 1 },
  { x: window / 2 - 33, y: 92, width: 66, height: 66, radius: 33 },
  { x: window / 2 - 70, y: 174, width: 140, height: 14 },
  { x: window / 2 - 95, y: 200, width: 190, height: 14 },
  // The benefits, each with its icon.
  { x: 15, y: 266, width: 200, height: 18 },
  ...[0, 1, 2, 3, 4, 5].flatMap((row) => [
    { x: 15, y: 304 + row * 55, width: 40, height: 40, radius: 8 },
    { x: 67, y: 308 + row * 55, width: inner * 0.5, height: 14 },
    { x: 67, y: 328 + row * 55, width: inner * 0.7, height: 10, radius: 3 },
  ]),
  // The questions, each with an arrow and a line below.
  { x: 15, y: 640, width: 70, height: 18 },
  ...[0, 1, 2, 3, 4, 5].flatMap((row) => [
    { x: 15, y: 676 + row * 37, width: inner * 0.6, height: 12 },
    { x: window - 25, y: 677 + row * 37, width: 10, height: 10, radius: 3 },
    { x: 15, y: 700 + row * 37, width: inner, height: 1, radius: 0 },
  ]),
  // The button and its note.
  { x: 15, y: 906, width: inner, height: 48, radius: 8 },
  { x: window / 2 - 90, y: 964, width: 180, height: 12 },
]);
