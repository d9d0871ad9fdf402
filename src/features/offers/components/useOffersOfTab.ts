import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { DISPLAY_IN_OFFERS_TAB } from '@/constants/appConstants';
import { logAnalyticsEvent } from '@/engage/actions/analytics';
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
  useEffect(() => {
    if (isFocused) void logAnalyticsEvent({ eventName: 'EVENT_NAME_VIEW_OFFERS' });
  }, [isFocused, language]);

  const load = async () => {
    // `load` is also called when the guest leaves the screen, but there is nothing to load then.
    if (!isFocused) return true;
    return dispatch(fetchOffersList({ display_settings: DISPLAY_IN_OFFERS_TAB }));
  };
  // The focus is part of the key, so that the offers are reloaded on every visit.
  const { isLoading, isLost, tryAgain } = useLoad(load, `${isFocused} ${language}`);
  // `isLoading` stays false while a loaded list is being reloaded, but the skeleton is shown then, too.
  const isReloading = useAppSelector((state) => state.offerState.isOffersLoading);
  // The tabs for the ordering modes set this for a moment after each press.
  const [isFiltering, setIsFiltering] = useState(false);
  const showsSkeleton = isLoading || isReloading || isFiltering;
  return { offers, isFocused, showsSkeleton, isLost, tryAgain, setIsFiltering };
};
