import { selectIsOnline } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';

/** Returns false if the phone is offline, so that home shows the last visit's outlet. */
export const selectIsFindingOutlet = (state: RootState) =>
  selectIsOnline(state) && state.applicationState.isLoadingNearestOutLet;
