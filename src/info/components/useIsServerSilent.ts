import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectHasSettings } from '@/store/slices/applicationState';

/** The phone is online, and yet the restaurant has never answered. Stays true while the next try runs. */
export const useIsServerSilent = () => {
  const hasSettings = useAppSelector(selectHasSettings);
  const isLoading = useAppSelector((state) => state.applicationState.isLoadingRestaurantSettings);
  const [hasTried, setHasTried] = useState(false);
  if (!hasTried && !isLoading) setHasTried(true);
  return hasTried && !hasSettings;
};
