import type { OrderingModeData } from '@/constants/records/menu';
import type { Flag } from '@/constants/records/values';

interface Option {
  /** True if the variant and enough of its add-ons are in stock. Not set yet while the category lists are built. */
  stock?: Flag | null;
  orderingModeData: Pick<OrderingModeData, 'stock'>;
}

interface FirstVariant<Variant, Group> {
  firstInStockVariant?: Variant;
  firstInStockVariantGroup?: Group;
}

/**
 * The variant that is selected by default, and whose price the menu shows: the first one that can be ordered, or else
 * the last one in stock, or else the first one. Uses a fast loop, because this runs more than once for every dish.
 */
export const getFirstInStockVariant = <Variant extends Option, Group extends { options: Variant[] }>(
  groups: (Group & { options: Variant[] })[],
): FirstVariant<Variant, Group> => {
  let fallback: FirstVariant<Variant, Group> = {
    firstInStockVariant: groups[0]?.options[0],
    firstInStockVariantGroup: groups[0],
  };
  for (const group of groups) {
    for (const option of group.options) {
      const candidate = { firstInStockVariant: option, firstInStockVariantGroup: group };
      if (option.stock) return candidate;
      if (option.orderingModeData.stock) fallback = candidate;
    }
  }
  return fallback;
};
