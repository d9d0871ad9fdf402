import { pendingLinkTable } from '@/shell/launchRefs';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/**
 * Forgets a link's table once the guest has chosen an outlet. New guests keep it, because the first run makes them
 * choose an outlet.
 */
export const dropTableLink = (): AppThunk => (_, getState) => {
  if (selectIsFirstRunOver(getState())) pendingLinkTable.current = undefined;
};
