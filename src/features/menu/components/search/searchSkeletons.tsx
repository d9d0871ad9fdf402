import { type Block, loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';
import { dishBlocks } from '../category-screen/skeletons';

const { fullWidth: width, fullHeight: height } = dimensions;

export const SearchBarSkeleton = loader(width - 30, 50, [[0, 0, width - 30, 50, 8]]);

/** Shown until the popular searches are ready. */
export const SearchListSkeleton = loader(width, height - 100, [
  [15, 20, 150, 18, 4],
  ...[0, 1, 2].map((row): Block => [15, 64 + row * 50, width - 130, 14, 4]),
]);

/** Shown while a search is running. */
export const SearchResultSkeleton = loader(width, height - 100, [
  [15, 20, 170, 20, 4],
  ...[0, 1].flatMap((dish) => dishBlocks(64 + dish * 170)),
]);
