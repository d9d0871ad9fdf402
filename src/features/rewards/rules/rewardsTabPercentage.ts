import type { OrderingModeKey, OrderingModeTab, OrderingModeTabs } from '@/constants/records/outlet';
import type { Amount } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import type { Lookup, Percentages } from './redeemPercentage';

/** Like `getCashbackForOrderingMode`, but for the rewards tab, where "3" and 3 are the same mode. */
export const getCaseBackForOrderingMode = ({
  orderingModeWiseRedeemptionPercentage: entries,
  orderingModeId,
}: Lookup): Amount => {
  const entry = entries?.find(({ restaurant_ordering_mode_id: id }) => isSameId(id, orderingModeId));
  return entry?.cashback_redeem_percentage || 0;
};

interface Tabs {
  activeOrderingModesAsKeyValues: OrderingModeTabs;
  selectedDeliveryConfig: OrderingModeKey;
}

/**
 * Returns the key of the ordering mode whose cashback percentage applies to the guest. The tab that is only for paying
 * bills has no percentage, so the first mode is used instead.
 */
export const getActiveModeName = ({ activeOrderingModesAsKeyValues: tabs, selectedDeliveryConfig: key }: Tabs) =>
  tabs[key]?.isStatic ? Object.values(tabs)[0]?.key : key;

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
  const selectedKey = getActiveModeName(tabs);
  const selectedPercentage = percentageOf(selectedKey && tabs.activeOrderingModesAsKeyValues[selectedKey]);
  return tabsAsArray.every((tab) => percentageOf(tab) === selectedPercentage);
};
