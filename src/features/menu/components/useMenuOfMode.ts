import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { updateDataOnTabChange } from '@/features/outlets/actions/updateDataOnTabChange';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import { selectActiveCategoryId } from '@/store/slices/categoriesState';

/**
 * For the screens above home. A mode that changes while one of them is in front, also where the server changed it, has
 * other dishes and prices there or behind it.
 */
export const useMenuOfMode = () => {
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
