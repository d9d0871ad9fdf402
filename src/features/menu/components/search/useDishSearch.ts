import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { logAnalyticsEvent } from '@/engage/actions/analytics';
import { useLoadWhenOnline } from '@/shell/useLoadWhenOnline';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCategoryList } from '@/store/slices/categoriesState';
import {
  cancelSearchRequest,
  fetchPopularSearchedItems,
  filterSearchItem,
  prepareSearch,
  startSearching,
} from '../../actions/itemSearch';

/** The search starts once the guest has stopped typing for this long. */
const TYPING_PAUSE = 1000;
/** Lets a chosen suggestion appear in the search field before the search keeps the phone busy. */
const SUGGESTION_DELAY = 100;

const logSearch = (text: string) => {
  const params = { SEARCH_STRING: text };
  void logAnalyticsEvent({
    eventName: 'EVENT_NAME_SEARCHED',
    googleAnalyticsParams: params,
    facebookAnalyticsParams: params,
  });
};

/** The text and the handlers of the search field. Leaving the screen clears the search. */
export const useDishSearch = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [searchValue, setSearchValue] = useState('');
  const [isPrepared, setIsPrepared] = useState(false);
  const plannedSearch = useRef<ReturnType<typeof setTimeout>>(undefined);

  const searchFor = (text: string) => void dispatch(filterSearchItem(text.trim()));
  /** Searches for text that the guest has typed. Only these searches are logged. */
  const proceedSearch = (text: string) => {
    searchFor(text);
    logSearch(text.trim());
  };

  /** Shows the text at once, but searches later. Replaces a search that hasn't started yet. */
  const planSearch = (text: string, search: (text: string) => void, delay: number) => {
    clearTimeout(plannedSearch.current);
    void dispatch(startSearching());
    setSearchValue(text);
    plannedSearch.current = setTimeout(() => search(text), delay);
  };

  const clear = () => {
    clearTimeout(plannedSearch.current);
    setSearchValue('');
    void dispatch(cancelSearchRequest());
  };

  const onSetSearchValue = (text: string) => {
    if (text) planSearch(text, proceedSearch, TYPING_PAUSE);
    else clear();
  };

  const onPressSuggestedTerm = (title: string) => planSearch(title, searchFor, SUGGESTION_DELAY);

  useLoadWhenOnline(async () => {
    await dispatch(fetchPopularSearchedItems());
    // Shows the suggestions, unless the guest typed a search while the phone was offline.
    if (!searchValue) await dispatch(cancelSearchRequest());
    // Do this last, because it takes time on a busy phone, and the guest may already have searched by the end.
    await dispatch(prepareSearch());
    setIsPrepared(true);
  });

  // Search again when the menu changes, because dishes may have become available or unavailable.
  const categories = useAppSelector(selectCategoryList);
  const searchAgain = useEffectEvent(() => {
    if (searchValue) searchFor(searchValue);
  });
  useEffect(() => {
    searchAgain();
  }, [categories]);

  const onLeave = useEffectEvent(clear);
  useEffect(() => {
    if (!isFocused) return;
    return () => onLeave();
  }, [isFocused]);

  return { searchValue, isPrepared, clear, onSetSearchValue, onPressSuggestedTerm };
};

export type DishSearch = ReturnType<typeof useDishSearch>;
