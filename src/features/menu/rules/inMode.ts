import type { InMode, ModeDetail, OrderingModeData } from '@/constants/records/menu';
import type { OrderingModeKey, OrderingModeTab, OrderingModeTabs } from '@/constants/records/outlet';
import type { ServerId } from '@/constants/records/values';
import { idKey } from './menuIndex';

/** What the menu needs to know of the selected ordering mode. */
export type ModeTab = Pick<OrderingModeTab, 'orderingModeId' | 'timeslots' | 'next_opening_time' | 'time_slot_setting'>;

interface Question {
  currentOrderingModeId: ServerId | null | undefined;
  orderingModesOfItem: ModeDetail[] | null | undefined;
}

/** What an entry of the menu costs in the mode, and when it is served; null where the mode doesn't have it. */
export const checkIsItemAvailableInCurrentOrderingMode = ({ currentOrderingModeId, orderingModesOfItem }: Question) => {
  const mode = idKey(currentOrderingModeId) ?? null;
  // Asked for every dish, variant and add-on of a menu: a loop takes a third of the time of a search by function.
  for (let place = (orderingModesOfItem?.length ?? 0) - 1; place >= 0; place--) {
    const detail = orderingModesOfItem?.[place];
    if (detail && (idKey(detail.restaurant_ordering_mode_id) ?? null) === mode) return detail;
  }
  return null;
};

/** The same with the hours of the mode where the entry has none of its own. */
export const modeDataOf = (details: ModeDetail[] | null | undefined, tab: ModeTab): OrderingModeData | undefined => {
  const detail = checkIsItemAvailableInCurrentOrderingMode({
    currentOrderingModeId: tab.orderingModeId,
    orderingModesOfItem: details,
  });
  if (!detail) return undefined;
  const hasOwnHours = Boolean(detail.time_slots?.length);
  return {
    ...detail,
    timeslots: hasOwnHours ? detail.time_slots : tab.timeslots,
    next_opening_time: hasOwnHours ? detail.next_available_time : tab.next_opening_time,
    time_slot_setting: hasOwnHours ? detail.time_slot_setting : tab.time_slot_setting,
  };
};

interface Filter<Entry, Key> {
  dataToFilter: Entry[] | null | undefined;
  activeOrderingModesAsKeyValues: OrderingModeTabs;
  selectedDeliveryConfig: OrderingModeKey;
  /** The entries' list of modes. */
  key?: Key;
}

/** The entries that there are in the selected mode, each with its details there. */
export const getOrderingModesWiseItems = <
  Key extends string = 'ordering_modes',
  Entry extends { [Name in Key]?: ModeDetail[] | null } = { [Name in Key]?: ModeDetail[] | null },
>({
  dataToFilter,
  activeOrderingModesAsKeyValues,
  selectedDeliveryConfig,
  key = 'ordering_modes' as Key,
}: Filter<Entry, Key>): InMode<Entry>[] => {
  const tab = activeOrderingModesAsKeyValues[selectedDeliveryConfig] ?? {};
  return (dataToFilter ?? []).flatMap((entry) => {
    const orderingModeData = modeDataOf(entry[key], tab);
    return orderingModeData ? [{ ...entry, orderingModeData }] : [];
  });
};
