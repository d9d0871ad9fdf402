import type { OrderingModeData } from '@/constants/records/menu';
import type { Flag } from '@/constants/records/values';

interface Option {
  /** Can be ordered, its add-ons considered. Not known yet while the menu is being built. */
  stock?: Flag | null;
  orderingModeData: Pick<OrderingModeData, 'stock'>;
}

/**
 * The variant at whose price a dish is shown and on which its sheet opens: the first that can be ordered, else the last
 * that is in stock itself, else the first of all.
 */
export const getFirstInStockVariant = <Variant extends Option, Group extends { options: Variant[] }>(
  groups: (Group & { options: Variant[] })[],
): { firstInStockVariant?: Variant; firstInStockVariantGroup?: Group } => {
  let found = { firstInStockVariant: groups[0]?.options[0], firstInStockVariantGroup: groups[0] as Group | undefined };
  for (const group of groups) {
    for (const option of group.options) {
      const pick = { firstInStockVariant: option, firstInStockVariantGroup: group };
      if (option.stock) return pick;
      if (option.orderingModeData.stock) found = pick;
    }
  }
  return found;
};
