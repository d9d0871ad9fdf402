import { useIsFocused } from '@react-navigation/native';
import { debounce } from 'es-toolkit/function/debounce';
import { useEffect, useEffectEvent, useState } from 'react';
import { logAnalyticsEvent } from '@/engage/analytics';
import { useLoadWhenOnline } from '@/shell/useLoadWhenOnline';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCategoryList } from '@/store/slices/categoriesState';
import {
  cancelSearchRequest,
  fetchPopularSearchedItems,
  filterSearchItem,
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

  const proceedSearch = (text: string) => {
    const keyword = text.trim();
    void dispatch(filterSearchItem(keyword));
    logSearch(keyword);
  };
  const [searchAfterPause] = useState(() => debounce(proceedSearch, TYPING_PAUSE));
  const [searchSuggestion] = useState(() =>
    debounce((title: string) => void dispatch(filterSearchItem(title.trim())), SUGGESTION_DELAY),
  );

  const stop = () => {
    searchAfterPause.cancel();
    searchSuggestion.cancel();
  };

  const clear = () => {
    stop();
    setSearchValue('');
    void dispatch(cancelSearchRequest());
  };

  const onSetSearchValue = (text: string) => {
    if (!text) return clear();
    stop();
    void dispatch(startSearching());
    setSearchValue(text);
    searchAfterPause(text);
  };

  const onPressSuggestedTerm = (title: string) => {
    stop();
    void dispatch(startSearching());
    setSearchValue(title);
    searchSuggestion(title);
  };

  useLoadWhenOnline(async () => {
    await dispatch(fetchPopularSearchedItems());
    // Don't clear a search that the guest typed while the phone was offline.
    if (!searchValue) await dispatch(cancelSearchRequest());
    setIsPrepared(true);
  });

  // Search again when the menu changes, because dishes may have become available or unavailable.
  const categories = useAppSelector(selectCategoryList);
  const searchAgain = useEffectEvent(() => {
    if (searchValue) void dispatch(filterSearchItem(searchValue.trim()));
  });
  useEffect(() => searchAgain(), [categories]);

  const leave = useEffectEvent(clear);
  useEffect(() => (isFocused ? () => leave() : undefined), [isFocused]);

  return { searchValue, isPrepared, clear, onSetSearchValue, onPressSuggestedTerm };
};

export type DishSearch = ReturnType<typeof useDishSearch>;
