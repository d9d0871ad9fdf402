import type { OrderingModeTab, RedeemPercentageEntry } from '@/constants/records/outlet';
import type { Amount } from '@/constants/records/values';

export type Percentages = RedeemPercentageEntry[] | null | undefined;

export interface Lookup {
  orderingModeWiseRedeemptionPercentage: Percentages;
  orderingModeId: OrderingModeTab['orderingModeId'];
}

/**
 * Returns the percentage of an order that can be paid with cashback in an ordering mode. Compares ids strictly, so "3"
 * and 3 are different modes.
 */
export const getCashbackForOrderingMode = ({
  orderingModeWiseRedeemptionPercentage: entries,
  orderingModeId,
}: Lookup): Amount => {
  if (!Array.isArray(entries) || !orderingModeId) return 0;
  const entry = entries.find(({ restaurant_ordering_mode_id: id }) => id === orderingModeId);
  return entry?.cashback_redeem_percentage ?? 0;
};

/** An ordering mode, and the percentage of an order that can be paid with cashback in this mode. */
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
