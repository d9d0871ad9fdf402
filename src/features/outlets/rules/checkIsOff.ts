import type { OrderingModeTab, OrderingModeTabs, Outlet } from '@/constants/records/outlet';
import type { Moment } from './openings';
import { checkIsAvailableForCurrentTime } from './timeSlots';

export const checkIsOutletOff = (
  { outlet, timeslots = outlet?.timeslots }: { outlet: Outlet | null | undefined; timeslots?: Outlet['timeslots'] },
  now?: Moment,
) =>
  !outlet?.settings?.is_open ||
  !checkIsAvailableForCurrentTime({ timeSlots: timeslots, timeSlotsSettings: outlet.time_slot_setting }, now);

/** The tab that only takes bill payments has no hours of its own: it is on while the outlet is open. */
export const checkIsOrderingModeOff = (
  { orderingModeData: mode }: { orderingModeData: Partial<OrderingModeTab> | null | undefined },
  now?: Moment,
) =>
  !mode?.isStatic &&
  (!mode?.isEnabled ||
    !mode.isAvailable ||
    !checkIsAvailableForCurrentTime({ timeSlots: mode.timeslots, timeSlotsSettings: mode.time_slot_setting }, now));

/** The restaurant has switched off all orders, or those of an ordering mode. Hours are no pause: they tell when it ends. */
export const checkIsPaused = (outlet: Outlet, tabs: OrderingModeTabs) =>
  !outlet.settings?.is_open ||
  Object.values(tabs).some(({ isStatic, isEnabled, isAvailable }) => !isStatic && !(isEnabled && isAvailable));

/** What takes the place of a mode that is closed. */
export const firstOpenMode = (tabs: OrderingModeTabs, now?: Moment) =>
  Object.values(tabs).find((tab) => !tab.isStatic && !checkIsOrderingModeOff({ orderingModeData: tab }, now));
