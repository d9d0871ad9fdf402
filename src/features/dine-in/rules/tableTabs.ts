import { DINE_IN_MODE } from '@/constants/appConstants';
import type { OrderingModeTab, OrderingModeTabs, Outlet } from '@/constants/records/outlet';
import type { TableOrderingMode } from '@/constants/records/table';
import { isSameId } from '@/constants/serverValues';
import { describeOrderingMode, tabFields } from '@/features/outlets/rules/getDeliveryOptionsTabsAsObject';
import type { Moment } from '@/features/outlets/rules/openings';

/** Finds the table's ordering mode among those of the outlet, which have more fields. */
export const getOrderingModeOfTable = ({
  tableOrderingMode,
  selectedOutLet,
}: {
  tableOrderingMode: TableOrderingMode | undefined;
  selectedOutLet: Outlet | null;
}) =>
  selectedOutLet?.ordering_modes?.find(({ restaurant_ordering_mode_id: id }) =>
    isSameId(id, tableOrderingMode?.restaurant_ordering_mode_id),
  );

/**
 * Returns the tabs with "Dine in" switched to the table's ordering mode. If the outlet lacks that mode or that tab, the
 * tabs stay unchanged.
 */
export const tableTabs = (
  {
    tabs,
    outlet,
    tableMode,
  }: { tabs: OrderingModeTabs; outlet: Outlet | null; tableMode: TableOrderingMode | undefined },
  now?: Moment,
): OrderingModeTabs => {
  const mode = getOrderingModeOfTable({ tableOrderingMode: tableMode, selectedOutLet: outlet });
  const current = tabs[DINE_IN_MODE];
  if (!mode || !outlet || !current) return tabs;
  const dineIn: OrderingModeTab = {
    ...tabFields(current.id, current.tab, current.display_name),
    display_name: current.display_name,
    ...describeOrderingMode(mode, outlet, now),
  };
  return { ...tabs, [DINE_IN_MODE]: dineIn };
};
