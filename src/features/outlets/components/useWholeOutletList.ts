import { useReloadOnReconnect } from '@/shell/useReloadOnReconnect';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOutletCount, selectOutletList } from '@/store/slices/applicationState';
import { completeOutletList } from '../actions/completeOutletList';

/** For places where the guest shall choose another outlet. Returns how to ask for the list once more. */
export const useWholeOutletList = () => {
  const dispatch = useAppDispatch();
  const length = useAppSelector((state) => selectOutletList(state).length);
  const outletCount = useAppSelector(selectOutletCount);
  // The nearest comes first, and its answer would replace the list.
  const isFindingNearest = useAppSelector((state) => state.applicationState.isLoadingNearestOutLet);
  const complete = () => dispatch(completeOutletList());
  useReloadOnReconnect(async (isTryAgain) => {
    if (isTryAgain || !isFindingNearest) await complete();
  }, `${isFindingNearest} ${length} ${outletCount}`);
  return complete;
};
