import { selectOutletCount, selectOutletList } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';

/** A search for the nearest outlet leaves only that one in the list, even if the restaurant has more. */
export const selectHasWholeOutletList = (state: RootState) => {
  const { length } = selectOutletList(state);
  return length > 1 || (length === 1 && selectOutletCount(state) <= 1);
};
