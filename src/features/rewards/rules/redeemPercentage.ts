import { isSameId } from '@/constants/serverValues';
import type {
  OrderingModeKey,
  OrderingModeTab,
  OrderingModeTabs,
  RedeemPercentageEntry,
} from '@/constants/records/outlet';
import type { Amount } from '@/constants/records/values';

type Percentages = RedeemPercentageEntry[] | null | undefined;

interface Question {
  orderingModeWiseRedeemptionPercentage: Percentages;
  orderingModeId: OrderingModeTab['orderingModeId'];
}

/** Which share of an order cashback may pay in one ordering mode. Ids of another type belong to another mode. */
export const getCashbackForOrderingMode = ({
  orderingModeWiseRedeemptionPercentage: entries,
  orderingModeId,
}: Question): Amount => {
  if (!Array.isArray(entries) || !orderingModeId) return 0;
  const entry = entries.find(({ restaurant_ordering_mode_id: id }) => id === orderingModeId);
  return entry?.cashback_redeem_percentage ?? 0;
};

/** The same for the rewards tab, where "3" and 3 are one mode. */
export const getCaseBackForOrderingMode = ({
  orderingModeWiseRedeemptionPercentage: entries,
  orderingModeId,
}: Question): Amount => {
  const entry = entries?.find(({ restaurant_ordering_mode_id: id }) => isSameId(id, orderingModeId));
  return entry?.cashback_redeem_percentage || 0;
};

/** A mode and the share of an order that cashback may pay in it. */
interface ModeShare {
  mode: OrderingModeTab;
  percentage: Amount;
}

/** The outlet's modes in which cashback can be used, in the order of its tabs. */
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

/** The mode whose share counts for the guest. The tab that only pays bills has none of its own: the first one stands in. */
export const getActiveModeName = ({ activeOrderingModesAsKeyValues: tabs, selectedDeliveryConfig: key }: Tabs) =>
  key && !tabs[key]?.isStatic ? key : Object.values(tabs)[0]?.key;

interface Comparison extends Tabs {
  tabsAsArray: OrderingModeTab[];
  orderingModeWiseRedeemptionPercentage: Percentages;
}

/** Whether all these modes have the share of the selected one. */
export const checkIsAllOrderingModesHasSamePercentageCashBack = ({
  tabsAsArray,
  orderingModeWiseRedeemptionPercentage,
  ...tabs
}: Comparison) => {
  const shareOf = (tab: OrderingModeTab | undefined) =>
    Number(
      getCaseBackForOrderingMode({
        orderingModeWiseRedeemptionPercentage,
        orderingModeId: tab?.orderingModeId,
      }),
    );
  const name = getActiveModeName(tabs);
  const selected = shareOf(name && tabs.activeOrderingModesAsKeyValues[name]);
  return tabsAsArray.every((tab) => shareOf(tab) === selected);
};
