import { useAppSelector } from '@/store/hooks';
import { selectIsOnline } from '@/store/slices/applicationState';
import { selectHasSettings } from '../rules/selectHasSettings';

/** How far buttons at the lower edge move up, so that the offline bar does not lie over them. */
export const useOfflineBarRoom = () =>
  useAppSelector((state) => selectIsOnline(state) && selectHasSettings(state)) ? 0 : 62;
