import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useReloadOnReconnect } from '@/shell/sharedRefs';
import { useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';

/**
 * Loads what a page says about the guest with each visit, and when the connection returns. True until it is there; who is
 * not logged in has nothing to wait for.
 */
export const useFreshPage = (load: () => Promise<unknown>, onVisit?: () => void) => {
  const isFocused = useIsFocused();
  const language = useAppSelector(selectLanguage);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const [isLoading, setIsLoading] = useState(true);
  // Also while the page is left: a guest who comes back waits for what is new.
  const visit = `${isFocused} ${language}`;
  const [lastVisit, setLastVisit] = useState(visit);
  if (visit !== lastVisit) {
    setLastVisit(visit);
    setIsLoading(true);
  }

  // A page that opens has two reasons to load, and needs one request.
  const running = useRef<Promise<unknown> | null>(null);
  const refresh = () =>
    (running.current ??= load().finally(() => {
      running.current = null;
      setIsLoading(false);
    }));
  const start = useEffectEvent(() => {
    onVisit?.();
    void refresh();
  });
  useEffect(() => {
    if (isFocused) start();
  }, [isFocused, language]);
  useReloadOnReconnect(refresh);
  return isLoading && isLoggedIn;
};
