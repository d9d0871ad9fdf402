import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const { fullWidth: window, fullHeight } = dimensions;

const bars = [
  [18, 30],
  [58, 20],
  [98, 50],
  [178, 50],
  [258, 50],
] as const;

export const StatementSkeleton = loader(
  window,
  fullHeight,
  bars.map(([top, height]): Block => [15, top, window - 30, height, 4]),
);

export const StatementFilterSkeleton = loader(window, 58, [[window * 0.55, 28, window * 0.4, 30, 4]]);
