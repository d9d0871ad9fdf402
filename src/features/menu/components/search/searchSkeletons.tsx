import { loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';
import { dishBlocks } from '../category-screen/skeletons';

const { fullWidth: width, fullHeight: height } = dimensions;

export const SearchBarSkeleton = loader(width - 30, 50, [{ x: 0, y: 0, width: width - 30, height: 50, radius: 8 }]);

/** Shown until the popular searches are ready. */
export const SearchListSkeleton = loader(width, height - 100, [
  { x: 15, y: 20, width: 150, height: 18 },
  ...[0, 1, 2].map((row) => ({ x: 15, y: 64 + row * 50, width: width - 130, height: 14 })),
]);

/** Shown while a search is running. */
export const SearchResultSkeleton = loader(width, height - 100, [
  { x: 15, y: 20, width: 170, height: 20 },
  ...[0, 1].flatMap((dish) => dishBlocks(64 + dish * 170)),
]);
