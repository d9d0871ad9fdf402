import type { RootState } from '@/store/state';

/** The restaurant's settings have arrived at least once, maybe at an earlier start. */
export const selectHasSettings = ({ applicationState: state }: RootState) =>
  Boolean(state.restaurantName || state.outletCount > 0);
