import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { updateDataOnTabChange } from '@/features/outlets/actions/updateDataOnTabChange';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import { selectActiveCategoryId } from '@/store/slices/categoriesState';

/** Updates the menu if the guest or the server changes the ordering mode while the screen is focused. */
export const useRefreshOnModeChange = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const mode = useAppSelector(selectSelectedModeKey);
  const activeCategoryId = useAppSelector(selectActiveCategoryId);
  const shownMode = useRef<typeof mode>(null);

  const refresh = useEffectEvent(() => {
    void dispatch(updateDataOnTabChange({ newRestaurantOrderingMode: mode, isFilterData: true, activeCategoryId }));
  });
  useEffect(() => {
    if (isFocused && shownMode.current && shownMode.current !== mode) refresh();
    shownMode.current = isFocused ? mode : null;
  }, [isFocused, mode]);
};
