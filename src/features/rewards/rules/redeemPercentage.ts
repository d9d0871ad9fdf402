import { isSameId } from '@/constants/serverValues';
import type {
  OrderingModeKey,
  OrderingModeTab,
  OrderingModeTabs,
  RedeemPercentageEntry,
} from '@/constants/records/outlet';
import type { Amount } from '@/constants/records/values';

type Percentages = RedeemPercentageEntry[] | null | undefined;

interface Lookup {
  orderingModeWiseRedeemptionPercentage: Percentages;
  orderingModeId: OrderingModeTab['orderingModeId'];
}

/**
 * Returns the percentage of an order that cashback can pay in an ordering mode. Compares ids strictly, so "3" and 3 are
 * different modes.
 */
export const getCashbackForOrderingMode = ({
  orderingModeWiseRedeemptionPercentage: entries,
  orderingModeId,
}: Lookup): Amount => {
  if (!Array.isArray(entries) || !orderingModeId) return 0;
  const entry = entries.find(({ restaurant_ordering_mode_id: id }) => id === orderingModeId);
  return entry?.cashback_redeem_percentage ?? 0;
};

/** Like `getCashbackForOrderingMode`, but for the rewards tab, where "3" and 3 are the same mode. */
export const getCaseBackForOrderingMode = ({
  orderingModeWiseRedeemptionPercentage: entries,
  orderingModeId,
}: Lookup): Amount => {
  const entry = entries?.find(({ restaurant_ordering_mode_id: id }) => isSameId(id, orderingModeId));
  return entry?.cashback_redeem_percentage || 0;
};

/** An ordering mode, and the percentage of an order that cashback can pay in it. */
interface ModeShare {
  mode: OrderingModeTab;
  percentage: Amount;
}

/** Returns the ordering modes in which cashback can be used, in the order of the outlet's tabs. */
export const modesWithCashback = (modes: OrderingModeTab[], entries: Percentages): ModeShare[] =>
  modes
    .filter(({ isStatic }) => !isStatic)
    .map((mode) => ({
      mode,
      percentage: getCashbackForOrderingMode({
        orderingModeWiseRedeemptionPercentage: entries,
        orderingModeId: mode.orderingModeId,
      }),
    }))
    .filter(({ percentage }) => Number(percentage) > 0);

export const areAllPercentagesSame = (listed: ModeShare[]) =>
  listed.every(({ percentage }) => percentage === listed[0]?.percentage);

interface Tabs {
  activeOrderingModesAsKeyValues: OrderingModeTabs;
  selectedDeliveryConfig: OrderingModeKey | '';
}

/**
 * Returns the ordering mode whose percentage applies to the guest. The tab that is only for paying bills has none, so
 * the first mode is used instead.
 */
export const getActiveModeName = ({ activeOrderingModesAsKeyValues: tabs, selectedDeliveryConfig: key }: Tabs) =>
  key && !tabs[key]?.isStatic ? key : Object.values(tabs)[0]?.key;

interface Comparison extends Tabs {
  tabsAsArray: OrderingModeTab[];
  orderingModeWiseRedeemptionPercentage: Percentages;
}

/** Returns true if all modes in `tabsAsArray` have the same percentage as the selected one. */
export const checkIsAllOrderingModesHasSamePercentageCashBack = ({
  tabsAsArray,
  orderingModeWiseRedeemptionPercentage,
  ...tabs
}: Comparison) => {
  const percentageOf = (tab: OrderingModeTab | undefined) =>
    Number(
      getCaseBackForOrderingMode({
        orderingModeWiseRedeemptionPercentage,
        orderingModeId: tab?.orderingModeId,
      }),
    );
  const name = getActiveModeName(tabs);
  const selected = percentageOf(name && tabs.activeOrderingModesAsKeyValues[name]);
  return tabsAsArray.every((tab) => percentageOf(tab) === selected);
};
