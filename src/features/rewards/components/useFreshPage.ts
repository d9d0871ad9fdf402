import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useLoad } from '@/shell/useLoad';
import { useBriefLoading } from '@/shell/waitAtMost';
import { useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';

interface Question {
  /** Resolves to whether the server has answered. */
  load: () => Promise<boolean>;
  /** Something is held from before, which can stand until the answer comes. */
  isKnown: boolean;
  onVisit?: () => void;
}

/**
 * Loads what a page says about the guest with each visit, and when the connection returns. A placeholder stands for the
 * page while `isCovered`: for two seconds, unless something is held from before or the guest is not logged in. Then all
 * but its `FreshPart` can be read.
 */
export const useFreshPage = ({ load, isKnown, onVisit }: Question) => {
  const isFocused = useIsFocused();
  const language = useAppSelector(selectLanguage);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const visit = useEffectEvent(() => onVisit?.());
  useEffect(() => {
    if (isFocused) visit();
  }, [isFocused, language]);
  const { isLoading, isLost, tryAgain } = useLoad(async () => !isFocused || load(), `${isFocused} ${language}`);
  const isEarly = useBriefLoading(isLoading);
  return {
    isCovered: isEarly && isLoggedIn && !isKnown,
    isPending: isLoading && !isKnown,
    isMissing: isLost && !isKnown,
    tryAgain,
  };
};

export type FreshPage = ReturnType<typeof useFreshPage>;
