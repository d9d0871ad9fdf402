import { useHasBeen } from '@/shell/useHasBeen';
import { useAppSelector } from '@/store/hooks';
import { selectHasSettings } from '@/store/slices/applicationState';

/**
 * Returns true if the restaurant's settings couldn't be loaded and there are none from an earlier launch. Stays true
 * during a retry.
 */
export const useAreSettingsMissing = () => {
  const hasSettings = useAppSelector(selectHasSettings);
  const isLoading = useAppSelector((state) => state.applicationState.isLoadingRestaurantSettings);
  const hasTried = useHasBeen(!isLoading);
  return hasTried && !hasSettings;
};
