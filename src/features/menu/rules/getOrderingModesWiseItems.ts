import type { InMode, ModeDetail } from '@/constants/records/menu';
import type { OrderingModeKey, OrderingModeTabs } from '@/constants/records/outlet';
import { modeDataOf } from './inMode';

interface Filter<Entry, Key> {
  dataToFilter: Entry[] | null | undefined;
  activeOrderingModesAsKeyValues: OrderingModeTabs;
  selectedDeliveryConfig: OrderingModeKey;
  /** The field that lists a menu entry's details for each ordering mode. */
  key?: Key;
}

/** Returns the menu entries that the selected ordering mode has, each with its details for that mode. */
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
