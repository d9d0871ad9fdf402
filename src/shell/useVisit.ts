import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';

/** For pages that load anew with each visit, and in each language: the loading begins by itself, and ends with what came. */
export const useVisit = () => {
  const isFocused = useIsFocused();
  const language = useAppSelector(selectLanguage);
  const [isLoading, setIsLoading] = useState(true);
  // Also while the page is left: a guest who comes back waits for what is new.
  const visit = `${isFocused} ${language}`;
  const [lastVisit, setLastVisit] = useState(visit);
  if (visit !== lastVisit) {
    setLastVisit(visit);
    setIsLoading(true);
  }
  return { isFocused, language, isLoading, setIsLoading };
};
