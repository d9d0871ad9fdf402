import { FINE_DINE } from '@/constants/appConstants';
import { isTableService } from '@/features/outlets/rules/isTableService';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';

/**
 * Returns true if the guest's table has a session. Always returns true for a table with a shared bill, because other
 * guests may order first. Ignores the selected ordering mode, because home shows the table's bill in all modes.
 */
export const selectMustPollTable = (state: RootState) => {
  const table = selectTableDetail(state);
  const kind = table?.ordering_mode?.restaurant_ordering_mode;
  return kind === FINE_DINE || (isTableService(kind) && Boolean(table?.current_session));
};
