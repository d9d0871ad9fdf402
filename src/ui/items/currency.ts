import { createContext, useContext } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';

/** The currency of all amounts inside it, where that need not be the one of the selected outlet. */
export const CurrencyContext = createContext<string | undefined>(undefined);

export const useCurrency = () => {
  const selected = useAppSelector(selectCurrencySymbol);
  return useContext(CurrencyContext) ?? selected;
};
