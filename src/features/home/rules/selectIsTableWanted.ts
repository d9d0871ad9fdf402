import { FINE_DINE, QSR } from '@/constants/appConstants';
import { selectSelectedOrderingMode, selectTableDetail } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';

/** Who orders at a table scans its code first. */
export const selectIsTableWanted = (state: RootState) => {
  const mode = selectSelectedOrderingMode(state);
  const kind = mode?.restaurantOrderingMode;
  return !selectTableDetail(state) && !mode?.isStatic && (kind === FINE_DINE || kind === QSR);
};
