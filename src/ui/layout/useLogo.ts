import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectAppIntroLogo } from '@/store/slices/applicationState';

/** The URL of the restaurant's logo. Empty if there is none, or if it couldn't be loaded. */
export const useLogo = () => {
  const uri = useAppSelector(selectAppIntroLogo) ?? '';
  const [failed, setFailed] = useState('');
  return { logo: uri === failed ? '' : uri, onError: () => setFailed(uri) };
};
