import { isTableService } from '@/features/outlets/rules/isTableService';
import { selectSelectedOrderingMode, selectTableDetail } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';

/** Who orders at a table scans its code first. */
export const selectIsTableWanted = (state: RootState) => {
  const mode = selectSelectedOrderingMode(state);
  return !selectTableDetail(state) && !mode?.isStatic && isTableService(mode?.restaurantOrderingMode);
};
