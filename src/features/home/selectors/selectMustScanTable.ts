import { isTableService } from '@/features/outlets/rules/isTableService';
import { selectSelectedOrderingMode, selectTableDetail } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';

/** Returns true if the guest has to scan the code of a table before they can order. */
export const selectMustScanTable = (state: RootState) => {
  const mode = selectSelectedOrderingMode(state);
  return !selectTableDetail(state) && !mode?.isStatic && isTableService(mode?.restaurantOrderingMode);
};
