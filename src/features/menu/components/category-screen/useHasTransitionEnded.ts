import { useIsNavigating } from '@/features/location/components/useIsNavigating';
import type { UseHasTransitionEnded } from './useHasTransitionEnded.types';

export const useHasTransitionEnded: UseHasTransitionEnded = () => !useIsNavigating();
