import { debounce } from 'es-toolkit/function/debounce';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { cancelSearchAddress, searchAddress } from '../actions/searchAddress';

/** How long guests must stop typing before a search starts, in milliseconds. The server refuses too many searches. */
const searchDelay = 2500;

/** State of the address search. Lasts as long as the screen, even if the search sheet is closed in between. */
export const useAddressSearch = () => {
  const dispatch = useAppDispatch();
  /** The text of the latest search. */
  const [query, setQuery] = useState('');
  const [isTyping, setIsTyping] = useState(false);
  /** Set by `searchAddress` after too many searches. The field then stays locked until the screen closes. */
  const [isTextInputDisable, setIsTextInputDisable] = useState(false);
  /** True while the app looks for the phone's position. Set by "Use current location" and by `searchAddress`. */
  const [isLocatingCurrentRegion, setIsLocatingCurrentRegion] = useState(false);

  /** Starts a search, unless the guest has emptied the field. */
  const handleApiCall = (text: string) => {
    setQuery(text);
    setIsTyping(false);
    if (!text) return;
    const keyword = text.toLowerCase().trim();
    void dispatch(searchAddress({ keyword, setIsLocatingCurrentRegion, setIsTextInputDisable }));
  };
  const [searchAfterPause] = useState(() => debounce(handleApiCall, searchDelay));
  const onChangeText = (text: string) => {
    setIsTyping(true);
    searchAfterPause(text);
  };

  const onLeave = useEffectEvent(() => {
    searchAfterPause.cancel();
    // If the guest hasn't searched here, keep the results, because they belong to the screen below.
    if (query) dispatch(cancelSearchAddress());
  });
  useEffect(() => () => onLeave(), []);

  return { query, isTyping, isTextInputDisable, isLocatingCurrentRegion, setIsLocatingCurrentRegion, onChangeText };
};

export type AddressSearch = ReturnType<typeof useAddressSearch>;
