import { sortBy } from 'es-toolkit/array/sortBy';
import { omit } from 'es-toolkit/object/omit';
import type { CartItemCustomization, SelectedAddonChoice } from '@/constants/records/cart';
import { choicesByGroup } from '@/features/customisation/rules/addonChoices';

export const formateCustomization = (customization: CartItemCustomization): CartItemCustomization =>
  omit(customization, ['addon_information']);

const displayFields = [
  'secondary_category_id',
  'variantGroupTranslation',
  'translation',
  'orderingModeData',
  'ordering_modes',
  'food_type',
] as const;

/** Keeps the chosen variant and add-ons. Removes counts, totals, paired dishes and the variant's display fields. */
export const removeCustomizationItemAttributes = (customization: CartItemCustomization): CartItemCustomization => {
  const { variant_information: variant, ...choices } = omit(customization, [
    'addon_information',
    'children',
    'promotional_quantity',
    'cart_item_id',
  ]);
  return variant ? { ...choices, variant_information: omit(variant, displayFields) } : choices;
};

const idsAndNamesOf = (groupId: string, choices: SelectedAddonChoice[]) =>
  sortBy(choices, ['choice_id']).map(({ choice_id, name, group_name }) => [choice_id, groupId, name, group_name]);

/**
 * Returns a string that is the same for all customisations with the same choices. Prices and the order in which add-ons
 * were tapped don't matter. Choices are treated as different if their names are in different languages, or if only one
 * of them has an empty add-on group.
 */
export const identityOf = (customization: CartItemCustomization) => {
  const { variant_information: variant, ...others } = removeCustomizationItemAttributes(customization);
  const members = Object.entries(others).map(([name, value]: [string, unknown]) => [
    name,
    Array.isArray(value) ? idsAndNamesOf(name, value as SelectedAddonChoice[]) : value,
  ]);
  return JSON.stringify([
    variant && [variant.variant_id, variant.variant_group_id, variant.title],
    ...sortBy(members, [([name]) => name]),
  ]);
};

/** Unlike `identityOf`, this ignores names, because the server's may differ from the menu's or be in another language. */
const identityWithoutNames = ({ variant_information: variant, ...others }: CartItemCustomization) => {
  const chosen = choicesByGroup(others).flatMap(([groupId, choices]) =>
    choices.map(({ choice_id }) => `${groupId} ${choice_id}`),
  );
  return [variant?.variant_id, ...chosen.sort()].join();
};

interface Comparison {
  existingItemsCustomizations: CartItemCustomization[] | undefined;
  newItemCustomizations: CartItemCustomization;
}

/** Returns the index of the first customisation with the same `identityOf`, or -1 if there is none. */
export const checkIsCustomizationExits = ({ existingItemsCustomizations, newItemCustomizations }: Comparison) => {
  const identity = identityOf(newItemCustomizations);
  return existingItemsCustomizations?.findIndex((existing) => identityOf(existing) === identity) ?? -1;
};

/** Finds a customisation again after a server response may have moved or removed it. Returns -1 if it is gone. */
export const indexOfCustomization = (wanted: CartItemCustomization, customizations: CartItemCustomization[] = []) => {
  // Compare the names first, because the cart may contain the same choice in two languages.
  const indexWithSameNames = checkIsCustomizationExits({
    existingItemsCustomizations: customizations,
    newItemCustomizations: wanted,
  });
  if (indexWithSameNames >= 0) return indexWithSameNames;
  return customizations.map(identityWithoutNames).indexOf(identityWithoutNames(wanted));
};
