import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectHasSettings } from '@/store/slices/applicationState';

/** Returns true if loading the restaurant's settings has failed. Stays true during a retry, until they have loaded. */
export const useIsServerSilent = () => {
  const hasSettings = useAppSelector(selectHasSettings);
  const isLoading = useAppSelector((state) => state.applicationState.isLoadingRestaurantSettings);
  const [hasTried, setHasTried] = useState(false);
  if (!hasTried && !isLoading) setHasTried(true);
  return hasTried && !hasSettings;
};
