import { FINE_DINE } from '@/constants/appConstants';
import type { Outlet } from '@/constants/records/outlet';

/** The ordering modes of an outlet whose live orders are asked for. A table with a bill tells of its own. */
export const followedModes = (outlet: Outlet | null) =>
  (outlet?.ordering_modes ?? [])
    .filter(({ restaurant_ordering_mode: kind }) => kind !== FINE_DINE)
    .map(({ restaurant_ordering_mode_id }) => restaurant_ordering_mode_id);
