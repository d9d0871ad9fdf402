import type { MenuItemView } from '@/constants/records/menuViews';
import { calculateAddonAmount, getDefaultAddonsSelection } from '@/features/customisation/rules/addonChoices';
import { getFirstInStockVariant } from '@/features/customisation/rules/getFirstInStockVariant';

/** What the add-ons cost that a dish can't be had without, in their cheapest reading: the first choices in stock. */
export const defaultAddonAmount = ({ variants, addon_groups }: MenuItemView, languageId: number) => {
  const groups = variants.length ? (getFirstInStockVariant(variants).firstInStockVariant?.addons ?? []) : addon_groups;
  return calculateAddonAmount(getDefaultAddonsSelection(groups, languageId));
};
