import { DEFAULT_APP_LANGUAGE_ID } from '@/constants/appConstants';
import { getPriceToLineThough } from '@/constants/prices';
import { readNumber } from '@/constants/readNumber';
import type {
  CartItemCustomization,
  CartItemEntry,
  SelectedAddonChoice,
  ServerCartItem,
  VariantInformation,
} from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { calculateAddonAmount, getDefaultAddonsSelection } from '@/features/customisation/rules/addonChoices';
import { formateNewItem } from './formateNewItem';
import { unitPriceOf } from './unitPriceOf';

/** The server doesn't send translations or mode details, so they come from the cart on the phone or from the menu. */
export interface LineSources {
  existing?: CartItemEntry;
  dish?: MenuItemView;
}

const choicesOf = (customization: CartItemCustomization, groupId: number) =>
  (customization as Record<number, SelectedAddonChoice[] | undefined>)[groupId] ?? [];

const existingChoice = ({ existing }: LineSources, groupId: number, id: ServerId) =>
  existing?.customizations
    ?.flatMap((customization) => choicesOf(customization, groupId))
    .findLast(({ choice_id }) => isSameId(choice_id, id));

const variantOf = ({ dish }: LineSources, id: ServerId | undefined) => {
  const group = dish?.variants.find(({ options }) => options.some((option) => isSameId(option.id, id)));
  return { group, option: group?.options.find((option) => isSameId(option.id, id)) };
};

const menuChoice = (
  sources: LineSources,
  { variant_option_information }: ServerCartItem,
  groupId: number,
  id: ServerId,
) => {
  const { option } = variantOf(sources, variant_option_information?.id);
  const group = (option?.addons ?? sources.dish?.addon_groups)?.find(({ addon_id }) => isSameId(addon_id, groupId));
  const choice = group?.choices.find(({ choice_id }) => isSameId(choice_id, id));
  return choice && { ...choice, addonGroupChoiceTranslation: group?.translation };
};

const readChoices = (line: ServerCartItem, sources: LineSources) => {
  const groups: { [groupId: number]: SelectedAddonChoice[] } = {};
  for (const { addon_group_id: groupId, choice_id: id, name, group_name, price } of line.customizations ?? []) {
    const known = existingChoice(sources, groupId, id) ?? menuChoice(sources, line, groupId, id);
    groups[groupId] = [
      ...(groups[groupId] ?? []),
      {
        choice_id: known?.choice_id ?? id,
        name,
        group_name,
        choicePrice: readNumber(price),
        translation: known?.translation,
        orderingModeData: known?.orderingModeData,
        ordering_modes: known?.ordering_modes,
        addonGroupChoiceTranslation: known?.addonGroupChoiceTranslation,
      },
    ];
  }
  return groups;
};

const readVariant = (line: ServerCartItem, sources: LineSources): VariantInformation | undefined => {
  const variant = line.variant_option_information;
  if (!variant) return undefined;
  const group = variant.variant_group_information;
  const known = sources.existing?.customizations?.findLast(
    ({ variant_information: chosen }) =>
      isSameId(chosen?.variant_id, variant.id) && isSameId(chosen?.variant_group_id, group.id),
  )?.variant_information;
  const inMenu = variantOf(sources, variant.id);
  return {
    secondary_category_id:
      known?.secondary_category_id ?? sources.existing?.category ?? inMenu.option?.secondary_category_id,
    variant_group_id: known?.variant_group_id ?? group.id,
    variant_group_title: group.title,
    variant_id: known?.variant_id ?? variant.id,
    compare_price: variant.compare_price,
    discounted_price: variant.discounted_price,
    price: variant.price,
    title: variant.title,
    description: variant.description,
    food_type: variant.food_type,
    membership_price: variant.membership_price,
    orderingModeData: known?.orderingModeData ?? inMenu.option?.orderingModeData,
    ordering_modes: known?.ordering_modes ?? inMenu.option?.ordering_modes,
    translation: known?.translation ?? inMenu.option?.translation,
    variantGroupTranslation: known?.variantGroupTranslation ?? inMenu.group?.translation,
  };
};

const freeUnitsOf = ({ promotional_quantity }: ServerCartItem) => Math.trunc(readNumber(promotional_quantity));

/** A line's units are either all paid or all free. */
export const isFree = (line: ServerCartItem) => freeUnitsOf(line) > 0;

/** A missing count would be read as 0, which would remove the dish from the cart. */
export const hasUnitCount = (line: ServerCartItem): boolean =>
  (isFree(line) || Number.isFinite(Number(line.quantity))) && (line.children ?? []).every(hasUnitCount);

/** Some servers send counts as strings, which `+` would join instead of adding. */
const countUnits = (line: ServerCartItem) => ({
  paid: isFree(line) ? 0 : Math.trunc(readNumber(line.quantity)),
  free: freeUnitsOf(line),
});

/** What the default add-ons cost. With a free dish, these are free, too. */
export const defaultAddonPriceOf = ({ variant_option_information }: ServerCartItem, sources: LineSources) => {
  const groups = variantOf(sources, variant_option_information?.id).option?.addons ?? sources.dish?.addon_groups ?? [];
  return calculateAddonAmount(getDefaultAddonsSelection(groups, DEFAULT_APP_LANGUAGE_ID)) || undefined;
};

const readCustomization = (
  line: ServerCartItem,
  sources: LineSources,
  isMember: boolean,
): CartItemCustomization | undefined => {
  const variant = readVariant(line, sources);
  const chosen = line.customizations ?? [];
  if (!variant && chosen.length === 0) return undefined;
  const addonPrice = chosen.reduce((sum, { price }) => sum + readNumber(price), 0);
  const price = unitPriceOf(line, addonPrice, isMember);
  const struckPrice = getPriceToLineThough({ ...line, userHasMembership: isMember });
  const { paid, free } = countUnits(line);
  return {
    ...readChoices(line, sources),
    ...(variant && { variant_information: variant }),
    addon_information: {
      quantity: paid,
      promotional_quantity: free,
      cart_item_id: line.cart_item_id,
      discounted_price: price,
      total_price_with_addon: price,
      total_amount: price,
      amount_without_discount: unitPriceOf({ price: struckPrice ?? 0 }, addonPrice),
      ...(chosen.length > 0 && { addonPrice }),
    },
  };
};

/** Converts one line of the server's cart into a cart entry, without the dishes that are paired with it. */
export const entryFromServerLine = (line: ServerCartItem, sources: LineSources, isMember: boolean): CartItemEntry => {
  const { existing, dish } = sources;
  const source = existing ?? (dish && formateNewItem({ item: dish }));
  const customization = readCustomization(line, sources, isMember);
  const { paid, free } = countUnits(line);
  return {
    title: line.title,
    price: readNumber(line.price),
    membership_price: line.membership_price ?? null,
    quantity: customization ? 0 : paid,
    // `addUnits` calculates both totals.
    total_amount: 0,
    total_quantity: 0,
    food_type: line.food_type,
    discounted_price: readNumber(line.discounted_price) || readNumber(line.price),
    compare_price: readNumber(line.compare_price),
    show_agmark: line.show_agmark,
    orderingModeData: source?.orderingModeData,
    ordering_modes: source?.ordering_modes,
    itemCategory: source?.itemCategory,
    category: source?.category,
    translation: source?.translation,
    cart_item_id: line.cart_item_id,
    ...(source?.itemCustomisations && { itemCustomisations: true }),
    ...(customization
      ? { customizations: [customization], lastCustomizationIndex: 0 }
      : { promotional_quantity: free }),
  };
};
