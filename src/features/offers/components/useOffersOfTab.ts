import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { DISPLAY_IN_OFFERS_TAB } from '@/constants/appConstants';
import { logAnalyticsEvent } from '@/engage/analytics';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { fetchOffersList } from '../actions/fetchOffersList';

/** Loads the outlet's offers on every visit, for the ordering mode that is selected in the app. */
export const useOffersOfTab = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const language = useAppSelector(selectLanguage);
  const offers = useAppSelector((state) => state.offerState.offers);
  const isFetching = useAppSelector((state) => state.offerState.isOffersLoading);
  // Separate from `isFetching`, because the list may still be loading when filtering ends.
  const [isFiltering, setIsFiltering] = useState(false);

  useEffect(() => {
    if (isFocused) void logAnalyticsEvent({ eventName: 'EVENT_NAME_VIEW_OFFERS' });
  }, [isFocused, language]);
  const load = async () => {
    if (!isFocused) return true;
    return dispatch(fetchOffersList({ display_settings: DISPLAY_IN_OFFERS_TAB }));
  };
  const { isLoading, isLost, tryAgain } = useLoad(load, `${isFocused} ${language}`);
  return {
    offers,
    isFocused,
    isLoading: isLoading || isFetching || isFiltering,
    isLost,
    tryAgain,
    setIsFiltering,
  };
};
