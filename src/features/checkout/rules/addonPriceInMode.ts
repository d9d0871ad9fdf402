import type { CartItemCustomization } from '@/constants/records/cart';
import { choicesByGroup } from '@/features/customisation/rules/addonChoices';

/** What the add-ons of one unit cost in the current ordering mode. */
export const addonPriceInMode = (customization: CartItemCustomization) =>
  choicesByGroup(customization)
    .flatMap(([, choices]) => choices)
    .reduce((sum, { orderingModeData, choicePrice }) => sum + Number(orderingModeData?.price ?? choicePrice), 0);
