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
  const [isTextInputDisable, setIsTextInputDisable] = useState(false);
  const [isLocatingCurrentRegion, setIsLocatingCurrentRegion] = useState(false);

  const handleApiCall = (text: string) => {
    setQuery(text);
    if (!text) return;
    const keyword = text.toLowerCase().trim();
    void dispatch(searchAddress({ keyword, setIsLocatingCurrentRegion, setIsTextInputDisable }));
  };
  const [onChangeText] = useState(() => debounce(handleApiCall, pause));

  const end = useEffectEvent(() => {
    onChangeText.cancel();
    // The results may be those of the screen below, to which the guest returns.
    if (query) dispatch(cancelSearchAddress());
  });
  useEffect(() => () => end(), []);

  return { query, isTextInputDisable, isLocatingCurrentRegion, setIsLocatingCurrentRegion, onChangeText };
};

export type AddressSearch = ReturnType<typeof useAddressSearch>;
