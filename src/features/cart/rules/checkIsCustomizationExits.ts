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

/** A customisation without what does not belong to the choice itself. */
export const removeCustomizationItemAttributes = (customization: CartItemCustomization): CartItemCustomization => {
  const { variant_information: variant, ...choices } = omit(customization, [
    'addon_information',
    'children',
    'promotional_quantity',
    'cart_item_id',
  ]);
  return variant ? { ...choices, variant_information: omit(variant, displayFields) } : choices;
};

const namesOf = (groupId: string, choices: SelectedAddonChoice[]) =>
  sortBy(choices, ['choice_id']).map(({ choice_id, name, group_name }) => [choice_id, groupId, name, group_name]);

/**
 * What was chosen, as one text: the variant and the add-ons with their names, in whatever order they were tapped. Prices
 * don't count. Names in another language make another choice, and an empty group is not the same as none.
 */
export const identityOf = (customization: CartItemCustomization) => {
  const { variant_information: variant, ...others } = removeCustomizationItemAttributes(customization);
  const members = Object.entries(others).map(([name, value]: [string, unknown]) => [
    name,
    Array.isArray(value) ? namesOf(name, value as SelectedAddonChoice[]) : value,
  ]);
  return JSON.stringify([
    variant && [variant.variant_id, variant.variant_group_id, variant.title],
    ...sortBy(members, [([name]) => name]),
  ]);
};

/** The same by ids alone. The server may write the names otherwise than the menu, or in another language. */
const idsOf = ({ variant_information: variant, ...others }: CartItemCustomization) => {
  const chosen = choicesByGroup(others).flatMap(([groupId, choices]) =>
    choices.map(({ choice_id }) => `${groupId} ${choice_id}`),
  );
  return [variant?.variant_id, ...chosen.sort()].join();
};

interface Question {
  existingItemsCustomizations: CartItemCustomization[] | undefined;
  newItemCustomizations: CartItemCustomization;
}

/** The place of the first equal customisation, else -1. */
export const checkIsCustomizationExits = ({ existingItemsCustomizations, newItemCustomizations }: Question) => {
  const identity = identityOf(newItemCustomizations);
  return existingItemsCustomizations?.findIndex((existing) => identityOf(existing) === identity) ?? -1;
};

/** Where a customisation lies now that was in the cart before, else -1: an answer may have moved it or taken it out. */
export const indexOfCustomization = (wanted: CartItemCustomization, customizations: CartItemCustomization[] = []) => {
  // The same choice may lie there once in each language of the guest.
  const place = checkIsCustomizationExits({
    existingItemsCustomizations: customizations,
    newItemCustomizations: wanted,
  });
  return place < 0 ? customizations.map(idsOf).indexOf(idsOf(wanted)) : place;
};
