import type { Outlet } from '@/constants/records/outlet';

/**
 * Returns the new data of an outlet. If the response omits hours, ordering modes or settings, the known ones are kept.
 */
export const mergeOutletUpdate = (fresh: Outlet, known: Outlet | null): Outlet => {
  if (!known || known.outlet_id !== fresh.outlet_id) return fresh;
  // The setting says how to read the time slots, so take both from the same response.
  const { timeslots, time_slot_setting } = fresh.timeslots ? fresh : known;
  const settings = fresh.settings ?? known.settings;
  return {
    ...fresh,
    timeslots,
    time_slot_setting,
    ordering_modes: fresh.ordering_modes ?? known.ordering_modes,
    ordering_modes_tabs: fresh.ordering_modes_tabs ?? known.ordering_modes_tabs,
    settings: settings && { ...settings, is_open: settings.is_open ?? known.settings?.is_open },
  };
};
