import { useEffect, useEffectEvent } from 'react';
import { fetchOutLetList } from '@/features/outlets/actions/fetchOutLetList';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOutletCount, selectOutletList } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';

/** A search for the nearest outlet leaves that one alone in the list, from which the guest shall choose another. */
export const useWholeOutletList = () => {
  const dispatch = useAppDispatch();
  const { length } = useAppSelector(selectOutletList);
  const outletCount = useAppSelector(selectOutletCount);
  const userLatLong = useAppSelector(selectUserLatLong);

  const complete = useEffectEvent(() => {
    if (length === 1 && outletCount > 1) void dispatch(fetchOutLetList({ userLatLong }));
  });
  useEffect(() => complete(), [length, outletCount]);
};
