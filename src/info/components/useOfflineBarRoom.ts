import { useAppSelector } from '@/store/hooks';
import { useIsServerSilent } from './useIsServerSilent';

/** How far buttons at the lower edge move up, so that the offline bar does not lie over them. */
export const useOfflineBarRoom = () => {
  const isReachable = useAppSelector((state) => state.applicationState.isInternetReachable);
  const isServerSilent = useIsServerSilent();
  return isReachable && !isServerSilent ? 0 : 62;
};
