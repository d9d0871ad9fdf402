import type { MenuItemView } from '@/constants/records/menuViews';
import { calculateAddonAmount, getDefaultAddonsSelection } from '@/features/customisation/rules/addonChoices';
import { getFirstInStockVariant } from '@/features/customisation/rules/getFirstInStockVariant';

/** The price of the add-ons that are preselected because the dish requires them. */
export const defaultAddonAmount = ({ variants, addon_groups }: MenuItemView, languageId: number) => {
  const groups = variants.length ? (getFirstInStockVariant(variants).firstInStockVariant?.addons ?? []) : addon_groups;
  return calculateAddonAmount(getDefaultAddonsSelection(groups, languageId));
};
