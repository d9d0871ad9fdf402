import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectAppIntroLogo } from '@/store/slices/applicationState';

/** The address of the restaurant's logo: none, too, once the picture there could not be loaded. */
export const useLogo = () => {
  const uri = useAppSelector(selectAppIntroLogo) ?? '';
  const [lost, setLost] = useState('');
  return { logo: uri === lost ? '' : uri, onError: () => setLost(uri) };
};
