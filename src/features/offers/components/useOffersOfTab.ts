import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { DISPLAY_IN_OFFERS_TAB } from '@/constants/appConstants';
import { logAnalyticsEvent } from '@/engage/analytics';
import { useReloadOnReconnect } from '@/shell/sharedRefs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { fetchOffersList } from '../actions/fetchOffersList';

const question = { display_settings: DISPLAY_IN_OFFERS_TAB } as const;

/** Loads the outlet's offers with every visit, in the app's own ordering mode. */
export const useOffersOfTab = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const language = useAppSelector(selectLanguage);
  const offers = useAppSelector((state) => state.offerState.offers);
  const isFetching = useAppSelector((state) => state.offerState.isOffersLoading);
  const [isLoading, setIsLoading] = useState(true);
  // Apart: who chooses an ordering mode while the list is on its way still waits for it.
  const [isFiltering, setIsFiltering] = useState(false);
  // Also while the screen is left: a guest who comes back waits for the new list.
  const visit = `${isFocused} ${language}`;
  const [lastVisit, setLastVisit] = useState(visit);
  if (visit !== lastVisit) {
    setLastVisit(visit);
    setIsLoading(true);
  }

  useEffect(() => {
    if (!isFocused) return;
    void logAnalyticsEvent({ eventName: 'EVENT_NAME_VIEW_OFFERS' });
    void dispatch(fetchOffersList(question)).then(() => setIsLoading(false));
  }, [dispatch, isFocused, language]);
  useReloadOnReconnect(async (isTryAgain) => {
    if (!isTryAgain && (offers.length > 0 || isFetching)) return;
    setIsLoading(true);
    await dispatch(fetchOffersList(question));
    setIsLoading(false);
  });
  // Of two requests the first to end brings nothing.
  return { offers, isFocused, isLoading: isLoading || isFetching || isFiltering, setIsLoading: setIsFiltering };
};
