import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { system } from '@/platform/system';
import { useAppSelector } from '@/store/hooks';
import { useIsServerSilent } from './useIsServerSilent';

export const OFFLINE_BAR_HEIGHT = 50;

/** How far above the lower edge of the screen the offline bar floats. Android may have its three buttons there. */
export const useOfflineBarBottom = () => {
  const { bottom } = useSafeAreaInsets();
  return system === 'ios' ? 30 : bottom + 10;
};

/** How far what stands at the lower safe edge moves up, so that the offline bar does not lie over it. */
export const useOfflineBarRoom = () => {
  const { bottom } = useSafeAreaInsets();
  const barTop = useOfflineBarBottom() + OFFLINE_BAR_HEIGHT;
  const isReachable = useAppSelector((state) => state.applicationState.isInternetReachable);
  const isServerSilent = useIsServerSilent();
  return isReachable && !isServerSilent ? 0 : barTop - bottom + 2;
};
