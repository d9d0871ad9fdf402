import { uniqBy } from 'es-toolkit/array/uniqBy';
import { FINE_DINE } from '@/constants/appConstants';
import { selectOutletList, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';

/**
 * The ordering modes whose live orders are loaded. Includes all outlets, because the guest may have ordered at another
 * one. Leaves out fine dining, because `fetchDineInOrders` loads those orders.
 */
export const selectLiveOrderModes = (state: RootState) => {
  const modes = [selectSelectedOutlet(state), ...selectOutletList(state)]
    .flatMap((outlet) => outlet?.ordering_modes ?? [])
    .filter(({ restaurant_ordering_mode: kind }) => kind !== FINE_DINE)
    .map(({ restaurant_ordering_mode_id }) => restaurant_ordering_mode_id);
  return uniqBy(modes, String);
};
