import type { CartItemCustomization } from '@/constants/records/cart';
import { choicesByGroup } from '@/features/customisation/rules/choiceTexts';

/** What the add-ons of one unit cost in the mode. */
export const addonPriceOf = (customization: CartItemCustomization) =>
  choicesByGroup(customization)
    .flat()
    .reduce((sum, { orderingModeData, choicePrice }) => sum + Number(orderingModeData?.price ?? choicePrice), 0);
