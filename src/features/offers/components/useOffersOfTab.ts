import { useEffect, useState } from 'react';
import { DISPLAY_IN_OFFERS_TAB } from '@/constants/appConstants';
import { logAnalyticsEvent } from '@/engage/analytics';
import { useReloadOnReconnect } from '@/shell/sharedRefs';
import { useVisit } from '@/shell/useVisit';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { fetchOffersList } from '../actions/fetchOffersList';

const question = { display_settings: DISPLAY_IN_OFFERS_TAB } as const;

/** Loads the outlet's offers with every visit, in the app's own ordering mode. */
export const useOffersOfTab = () => {
  const dispatch = useAppDispatch();
  const { isFocused, language, isLoading, setIsLoading } = useVisit();
  const offers = useAppSelector((state) => state.offerState.offers);
  const isFetching = useAppSelector((state) => state.offerState.isOffersLoading);
  // Apart: who chooses an ordering mode while the list is on its way still waits for it.
  const [isFiltering, setIsFiltering] = useState(false);

  useEffect(() => {
    if (!isFocused) return;
    void logAnalyticsEvent({ eventName: 'EVENT_NAME_VIEW_OFFERS' });
    void dispatch(fetchOffersList(question)).then(() => setIsLoading(false));
  }, [dispatch, isFocused, language, setIsLoading]);
  useReloadOnReconnect(async (isTryAgain) => {
    if (!isTryAgain && (offers.length > 0 || isFetching)) return;
    setIsLoading(true);
    await dispatch(fetchOffersList(question));
    setIsLoading(false);
  });
  // Of two requests the first to end brings nothing.
  return { offers, isFocused, isLoading: isLoading || isFetching || isFiltering, setIsLoading: setIsFiltering };
};
