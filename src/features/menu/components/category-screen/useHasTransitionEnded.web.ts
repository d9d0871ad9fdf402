import type { UseHasTransitionEnded } from './useHasTransitionEnded.types';

/** In browsers, screens appear without a transition. */
export const useHasTransitionEnded: UseHasTransitionEnded = () => true;
