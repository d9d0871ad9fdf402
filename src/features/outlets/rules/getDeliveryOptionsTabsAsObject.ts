import { DELIVERY_MODE, DINE_IN_MODE, FINE_DINE, PICK_UP_MODE, SELF_SERVE } from '@/constants/appConstants';
import type {
  OrderingMode,
  OrderingModeKey,
  OrderingModeTab,
  OrderingModeTabRecord,
  OrderingModeTabs,
  Outlet,
  ServiceTiming,
} from '@/constants/records/outlet';
import type { Label } from '@/shell/label';
import { checkIsOrderingModeOff } from './checkIsOff';
import { getTimingAvailability } from './formatTimingAvailability';
import type { Moment } from './openings';

const timingFields = ({ timeslots, next_opening_time, time_slot_setting }: ServiceTiming): ServiceTiming => ({
  timeslots,
  next_opening_time,
  time_slot_setting,
});

/** Returns the mode's opening hours or, if it has none of its own, those of the outlet. */
const getModeTiming = (mode: OrderingMode, outlet: Outlet) =>
  timingFields(mode.timeslots?.length || mode.next_opening_time ? mode : outlet);

/**
 * Returns the fields of a tab that come from its ordering mode. The restaurant sets `isEnabled` and `isAvailable`. The
 * other fields about availability are calculated from the opening hours.
 */
export const describeOrderingMode = (mode: OrderingMode, outlet: Outlet, now?: Moment) => {
  const timing = getModeTiming(mode, outlet);
  const availability = getTimingAvailability(timing, now);
  return {
    ...timing,
    isEnabled: mode.is_enabled,
    isAvailable: mode.is_available,
    restaurantOrderingMode: mode.restaurant_ordering_mode,
    orderingModeId: mode.restaurant_ordering_mode_id,
    nextTimeWhenEnable: availability.next_available_time,
    isCurrentlyAvailable: availability.current_availability,
    todaysNextAvailability: availability.next_available_time_slot_today,
    tomorrowsNextAvailability: availability.next_available_time_slot_tomorrow,
    nextDayWhenAvailable: availability.next_available_day_time_slot,
  };
};

const isModeOpen = (mode: OrderingMode, outlet: Outlet, now?: Moment) =>
  !checkIsOrderingModeOff({ orderingModeData: describeOrderingMode(mode, outlet, now) }, now);

/**
 * Chooses the ordering mode for a tab. This is normally the tab's last enabled mode. Dine-in can have several kinds of
 * table service, and then one that is open now is preferred.
 */
const chooseMode = (tab: OrderingModeKey, outlet: Outlet, now?: Moment) => {
  const modes = outlet.ordering_modes ?? [];
  const candidates = modes.filter((mode) => mode.tab === tab && mode.is_enabled);
  const last = candidates.at(-1);
  if (tab !== DINE_IN_MODE || !last || last.restaurant_ordering_mode === SELF_SERVE) return last;

  const tableServices = candidates.filter((mode) => mode.restaurant_ordering_mode !== SELF_SERVE);
  // Table services are tried in the order of the outlet's list, but one at the very end of that list comes first.
  const ranked = last === modes.at(-1) ? [last, ...tableServices] : tableServices;
  return ranked.find((mode) => isModeOpen(mode, outlet, now)) ?? last;
};

/** The fields that all tabs have. Their key is stored under three names. */
export const tabFields = (id: number, tab: OrderingModeKey, label: string) => ({
  id,
  internalName: tab,
  key: tab,
  tab,
  label,
  isSupported: true,
});

const buildTab = (record: OrderingModeTabRecord, id: number, outlet: Outlet, now?: Moment): OrderingModeTab => {
  const label = record.display_name || record.tab;
  const base = { ...record, ...tabFields(id, record.tab, label), title: label };
  const mode = chooseMode(record.tab, outlet, now);
  if (mode) return { ...base, ...describeOrderingMode(mode, outlet, now), nextOpeningTime: mode.next_opening_time };

  // No mode of this tab is switched on. If the tab has no modes at all, it stays enabled, with the outlet's hours.
  const isSwitchedOff = outlet.ordering_modes?.some(({ tab }) => tab === record.tab);
  return { ...base, ...timingFields(outlet), isEnabled: !isSwitchedOff, isAvailable: true, isCurrentlyAvailable: true };
};

/** The tab for bill payments at outlets where guests can't order at a table. */
const buildStaticDineInTab = (id: number, name: string): OrderingModeTab => ({
  ...tabFields(id, DINE_IN_MODE, name),
  display_name: name,
  isEnabled: true,
  isAvailable: true,
  isCurrentlyAvailable: true,
  restaurantOrderingMode: FINE_DINE,
  orderingModeId: null,
  timeslots: [],
  isStatic: true,
});

const knownTabs: string[] = [DELIVERY_MODE, PICK_UP_MODE, DINE_IN_MODE];

/**
 * Returns the outlet's tabs by key, in the server's order. Leaves out tabs that this version of the app can't show.
 * With `isAddDineIn`, adds a tab for bill payments if there is no dine-in tab.
 */
export const getDeliveryOptionsTabsAsObject = (
  {
    outlet,
    isAddDineIn = Boolean(outlet?.settings?.is_bill_payment_enabled),
    label,
  }: { outlet: Outlet | null | undefined; isAddDineIn?: boolean; label: Label },
  now?: Moment,
): OrderingModeTabs => {
  const tabs: OrderingModeTabs = {};
  const count = () => Object.keys(tabs).length;
  for (const record of outlet?.ordering_modes_tabs ?? []) {
    if (outlet && knownTabs.includes(record.tab)) tabs[record.tab] = buildTab(record, count(), outlet, now);
  }
  if (isAddDineIn && !tabs[DINE_IN_MODE]) {
    tabs[DINE_IN_MODE] = buildStaticDineInTab(count(), label('dine_in_mode', 'Dine In'));
  }
  return tabs;
};

/** Returns true if guests can order at a table. A static tab doesn't count, because it only takes bill payments. */
export const hasDineInMode = ({ [DINE_IN_MODE]: tab }: OrderingModeTabs) => Boolean(tab && !tab.isStatic);
