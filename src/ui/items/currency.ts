import { createContext, useContext } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';

/** Set this for amounts that may not be in the selected outlet's currency, such as those of an earlier order. */
export const CurrencyContext = createContext<string | undefined>(undefined);

export const useCurrency = () => {
  const selected = useAppSelector(selectCurrencySymbol);
  return useContext(CurrencyContext) ?? selected;
};
