import { useLoadWhenOnline } from '@/shell/useLoadWhenOnline';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOutletCount, selectOutletList } from '@/store/slices/applicationState';
import { fetchWholeOutletList } from '../actions/fetchWholeOutletList';

/** Loads all outlets for the guest to choose from. Returns a function that tries again. */
export const useLoadWholeOutletList = () => {
  const dispatch = useAppDispatch();
  const listLength = useAppSelector((state) => selectOutletList(state).length);
  const outletCount = useAppSelector(selectOutletCount);
  // Wait for the search for the nearest outlet, because its response would replace the list.
  const isFindingNearest = useAppSelector((state) => state.applicationState.isLoadingNearestOutLet);
  const fetchList = () => dispatch(fetchWholeOutletList());
  // The list can become incomplete again, because a search for the nearest outlet leaves only that one in it.
  const reloadKey = `${isFindingNearest} ${listLength} ${outletCount}`;
  useLoadWhenOnline(async (isTryAgain) => {
    if (isTryAgain || !isFindingNearest) await fetchList();
  }, reloadKey);
  return fetchList;
};
