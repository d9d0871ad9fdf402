import { useEffect, useEffectEvent, useRef } from 'react';
import { useReloadOnReconnect } from '@/shell/sharedRefs';
import { useVisit } from '@/shell/useVisit';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slices/userState';

/**
 * Loads what a page says about the guest with each visit, and when the connection returns. True until it is there; who is
 * not logged in has nothing to wait for.
 */
export const useFreshPage = (load: () => Promise<unknown>, onVisit?: () => void) => {
  const { isFocused, language, isLoading, setIsLoading } = useVisit();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);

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
