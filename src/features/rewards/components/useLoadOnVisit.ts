import { useIsFocused } from '@react-navigation/native';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useLoad } from '@/shell/useLoad';
import { useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';

interface Options {
  /** Resolves to false if loading failed. */
  load: () => Promise<boolean>;
  /** Whether there is older data that can be shown while loading. */
  isKnown: boolean;
}

/**
 * Loads the guest's data for a page on every visit, and when the phone reconnects. While `needsSkeleton` is true, show
 * a skeleton of the whole page. This lasts two seconds at most, and is skipped if there is older data or the guest
 * isn't logged in. After that, show the page, and wrap what is still missing in a `LoadableSection`.
 */
export const useLoadOnVisit = ({ load, isKnown }: Options) => {
  const isFocused = useIsFocused();
  const language = useAppSelector(selectLanguage);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const loadIfVisited = async () => (isFocused ? load() : true);
  // The focus is part of the key, so that the data is reloaded on every visit.
  const { isLoading, isLost, tryAgain } = useLoad(loadIfVisited, `${isFocused} ${language}`);
  const isBriefLoading = useBriefLoading(isLoading);
  const stateOfContent = () => {
    if (isKnown) return 'ready';
    if (isLost) return 'lost';
    return isLoading ? 'loading' : 'ready';
  };
  return { needsSkeleton: isBriefLoading && isLoggedIn && !isKnown, content: stateOfContent(), tryAgain };
};

export type PageLoad = ReturnType<typeof useLoadOnVisit>;
