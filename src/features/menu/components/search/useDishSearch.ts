import { useIsFocused } from '@react-navigation/native';
import { debounce } from 'es-toolkit/function/debounce';
import { useEffect, useEffectEvent, useState } from 'react';
import { logAnalyticsEvent } from '@/engage/analytics';
import { useReloadOnReconnect } from '@/shell/useReloadOnReconnect';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCategoryList } from '@/store/slices/categoriesState';
import {
  cancelSearchRequest,
  fetchPopularSearchedItems,
  filterSearchItem,
  startSearching,
} from '../../actions/itemSearch';

/** The guest has stopped typing. */
const PAUSE = 1000;
/** A chosen entry is seen in the box before its results take the phone's time. */
const MOMENT = 100;

const logSearch = (text: string) => {
  const params = { SEARCH_STRING: text };
  void logAnalyticsEvent({
    eventName: 'EVENT_NAME_SEARCHED',
    googleAnalyticsParams: params,
    facebookAnalyticsParams: params,
  });
};

/** What the guest looks for. It begins anew with every visit of the screen. */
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
  const [searchAfterPause] = useState(() => debounce(proceedSearch, PAUSE));
  const [searchSoon] = useState(() =>
    debounce((title: string) => void dispatch(filterSearchItem(title.trim())), MOMENT),
  );

  const stop = () => {
    searchAfterPause.cancel();
    searchSoon.cancel();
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
    searchSoon(title);
  };

  useReloadOnReconnect(async () => {
    await dispatch(fetchPopularSearchedItems());
    // What was typed while the line was gone keeps its results.
    if (!searchValue) await dispatch(cancelSearchRequest());
    setIsPrepared(true);
  });

  // Dishes may begin or end to be served while the guest looks at them.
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
