import type { Outlet } from '@/constants/records/outlet';

/**
 * What a reply leaves out of the outlet that is held is no news: it stays open, with the hours and modes that are known.
 * Everything else is taken as it comes.
 */
export const keepKnownService = (fresh: Outlet, held: Outlet | null): Outlet => {
  if (!held || held.outlet_id !== fresh.outlet_id) return fresh;
  // Slots are read by the setting that came with them.
  const { timeslots, time_slot_setting } = fresh.timeslots ? fresh : held;
  const settings = fresh.settings ?? held.settings;
  return {
    ...fresh,
    timeslots,
    time_slot_setting,
    ordering_modes: fresh.ordering_modes ?? held.ordering_modes,
    ordering_modes_tabs: fresh.ordering_modes_tabs ?? held.ordering_modes_tabs,
    settings: settings && { ...settings, is_open: settings.is_open ?? held.settings?.is_open },
  };
};
