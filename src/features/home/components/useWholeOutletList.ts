import { completeOutletList } from '@/features/outlets/actions/completeOutletList';
import { useReloadOnReconnect } from '@/shell/sharedRefs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOutletCount, selectOutletList } from '@/store/slices/applicationState';

/** For places where the guest shall choose another outlet. Tells how to ask for the list again. */
export const useWholeOutletList = () => {
  const dispatch = useAppDispatch();
  const { length } = useAppSelector(selectOutletList);
  const outletCount = useAppSelector(selectOutletCount);
  const complete = () => dispatch(completeOutletList());
  useReloadOnReconnect(complete, `${length} ${outletCount}`);
  return complete;
};
