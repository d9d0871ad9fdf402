import { FINE_DINE } from '@/constants/appConstants';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';

/** Somebody has ordered at the guest's table, and all there pay in the end. */
export const selectHasTableBill = (state: RootState) => {
  const { current_session: session, ordering_mode: mode } = selectTableDetail(state) ?? {};
  return mode?.restaurant_ordering_mode === FINE_DINE && Object.keys(session ?? {}).length > 0;
};
