import { selectIsOnline } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';

/** Without a connection nothing is on its way: the outlet of the last visit stands. */
export const selectIsFindingOutlet = (state: RootState) =>
  selectIsOnline(state) && state.applicationState.isLoadingNearestOutLet;
