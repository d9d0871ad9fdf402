import { useIsNavigating } from '@/features/location/components/useIsNavigating';
import type { UseHasMovedIn } from './useHasMovedIn.types';

export const useHasMovedIn: UseHasMovedIn = () => !useIsNavigating();
