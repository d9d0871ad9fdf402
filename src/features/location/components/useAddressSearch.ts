import { debounce } from 'es-toolkit/function/debounce';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { cancelSearchAddress, searchAddress } from '../actions/searchAddress';

/** Each search costs the restaurant money: there is one for every pause in the typing, not for every letter. */
const pause = 2500;

/** The search for a place by its name. It lives as long as the screen, also when its sheet is closed in between. */
export const useAddressSearch = () => {
  const dispatch = useAppDispatch();
  /** The text that was searched last. */
  const [query, setQuery] = useState('');
  const [isTyping, setIsTyping] = useState(false);
  const [isTextInputDisable, setIsTextInputDisable] = useState(false);
  const [isLocatingCurrentRegion, setIsLocatingCurrentRegion] = useState(false);

  const handleApiCall = (text: string) => {
    setQuery(text);
    setIsTyping(false);
    if (!text) return;
    const keyword = text.toLowerCase().trim();
    void dispatch(searchAddress({ keyword, setIsLocatingCurrentRegion, setIsTextInputDisable }));
  };
  const [searchLater] = useState(() => debounce(handleApiCall, pause));
  const onChangeText = (text: string) => {
    setIsTyping(true);
    searchLater(text);
  };

  const end = useEffectEvent(() => {
    searchLater.cancel();
    // The results may be those of the screen below, to which the guest returns.
    if (query) dispatch(cancelSearchAddress());
  });
  useEffect(() => () => end(), []);

  return { query, isTyping, isTextInputDisable, isLocatingCurrentRegion, setIsLocatingCurrentRegion, onChangeText };
};

export type AddressSearch = ReturnType<typeof useAddressSearch>;
