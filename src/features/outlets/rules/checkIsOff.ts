import type { OrderingModeTab, OrderingModeTabs, Outlet } from '@/constants/records/outlet';
import type { Moment } from './openings';
import { checkIsAvailableForCurrentTime } from './timeSlots';

// "Paused" means that the restaurant has switched off the outlet or the ordering mode, whatever the opening hours.
// "Off" means paused or outside the opening hours.

export const checkIsOutletOff = (
  { outlet, timeslots = outlet?.timeslots }: { outlet: Outlet | null | undefined; timeslots?: Outlet['timeslots'] },
  now?: Moment,
) =>
  !outlet?.settings?.is_open ||
  !checkIsAvailableForCurrentTime({ timeSlots: timeslots, timeSlotsSettings: outlet.time_slot_setting }, now);

/** A static tab only takes bill payments, so it has no hours and is never off. */
export const checkIsOrderingModeOff = (
  { orderingModeData: mode }: { orderingModeData: Partial<OrderingModeTab> | null | undefined },
  now?: Moment,
) =>
  !mode?.isStatic &&
  (!mode?.isEnabled ||
    !mode.isAvailable ||
    !checkIsAvailableForCurrentTime({ timeSlots: mode.timeslots, timeSlotsSettings: mode.time_slot_setting }, now));

/** Returns true if the outlet or any of its ordering modes is paused. */
export const checkIsPaused = (outlet: Outlet, tabs: OrderingModeTabs) =>
  !outlet.settings?.is_open ||
  Object.values(tabs).some(({ isStatic, isEnabled, isAvailable }) => !isStatic && !(isEnabled && isAvailable));

/** Returns the mode to switch to if the selected one is closed. */
export const firstOpenMode = (tabs: OrderingModeTabs, now?: Moment) =>
  Object.values(tabs).find((tab) => !tab.isStatic && !checkIsOrderingModeOff({ orderingModeData: tab }, now));
