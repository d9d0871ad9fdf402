import { loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const { fullWidth: window, fullHeight } = dimensions;
const width = window - 30;

export const StatementSkeleton = loader(window, fullHeight, [
  { x: 15, y: 18, width, height: 30 },
  { x: 15, y: 58, width, height: 20 },
  { x: 15, y: 98, width, height: 50 },
  { x: 15, y: 178, width, height: 50 },
  { x: 15, y: 258, width, height: 50 },
]);

export const StatementFilterSkeleton = loader(window, 58, [
  { x: window * 0.55, y: 28, width: window * 0.4, height: 30 },
]);
