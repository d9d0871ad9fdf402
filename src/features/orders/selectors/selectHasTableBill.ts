import { FINE_DINE } from '@/constants/appConstants';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';

/** True once anyone has ordered at the guest's table, if guests there pay at the end. */
export const selectHasTableBill = (state: RootState) => {
  const { current_session: session, ordering_mode: mode } = selectTableDetail(state) ?? {};
  return mode?.restaurant_ordering_mode === FINE_DINE && Object.keys(session ?? {}).length > 0;
};
