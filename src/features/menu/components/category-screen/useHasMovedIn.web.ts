import type { UseHasMovedIn } from './useHasMovedIn.types';

/** Browsers show a screen where it stands. */
export const useHasMovedIn: UseHasMovedIn = () => true;
