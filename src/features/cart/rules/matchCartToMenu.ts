import { isEqual } from 'es-toolkit/predicate/isEqual';
import { getPriceToLineThough } from '@/constants/prices';
import { readNumber } from '@/constants/readNumber';
import type { CartItemCustomization, CartItemEntry, CartItems, SelectedAddonChoice } from '@/constants/records/cart';
import type { AddonGroupView, MenuItemView, VariantOptionView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { topCategoryIdOf } from '@/constants/topCategoryIdOf';
import { calculateAddonAmount, choicesByGroup } from '@/features/customisation/rules/addonChoices';
import { listPricesOf } from '@/features/customisation/rules/customisedItem';
import type { FindDish } from './foldServerLines';
import { recalculateEntry } from './recalculateEntry';
import { unitPriceOf } from './unitPriceOf';

interface Menu {
  findDish: FindDish;
  isMember: boolean;
}

/** Called if a dish, or a size, add-on or pair chosen for it, is no longer available. Its entry is then removed. */
type OnMissing = () => void;

const pricesNow = (sold: MenuItemView | VariantOptionView, isMember: boolean) => {
  const { price, compare_price, membership_price, discounted_price } = listPricesOf(sold);
  return {
    price: readNumber(price),
    compare_price: readNumber(compare_price),
    membership_price: isMember ? readNumber(membership_price) : null,
    discounted_price: readNumber(discounted_price),
  };
};

/** The second dish of a pair must be in the category that the offer names now, or in the first dish's category. */
const checkPartners = (partners: CartItems, dish: MenuItemView, offerCategoryId: ServerId | undefined, menu: Menu) => {
  const allowed = [offerCategoryId, topCategoryIdOf(dish.category)];
  const isAllowed = ({ itemCategory }: CartItemEntry) =>
    allowed.some((id) => isSameId(id, itemCategory?.category_id) || isSameId(id, itemCategory?.parent_id));
  if (!offerCategoryId || !Object.values(partners).every(isAllowed)) return undefined;
  const { cartItems } = matchCartToMenu({ cartItems: partners, ...menu });
  return Object.keys(cartItems).length > 0 ? cartItems : undefined;
};

const findChoice = (groups: AddonGroupView[], groupId: string, { choice_id }: SelectedAddonChoice) =>
  groups
    .find(({ addon_id }) => isSameId(addon_id, groupId))
    ?.choices.find((choice) => isSameId(choice.choice_id, choice_id) && choice.in_stock);

/** Updates the chosen add-ons to the current prices. */
const checkAddons = (customization: CartItemCustomization, groups: AddonGroupView[], onMissing: OnMissing) =>
  Object.fromEntries(
    choicesByGroup(customization).map(([groupId, choices]) => [
      groupId,
      choices.map((choice) => {
        const offered = findChoice(groups, groupId, choice);
        if (offered) return { ...choice, choicePrice: offered.price, orderingModeData: offered.orderingModeData };
        onMissing();
        return choice;
      }),
    ]),
  );

/** Updates a customisation to the current prices. */
const checkCustomization = (
  customization: CartItemCustomization,
  dish: MenuItemView,
  menu: Menu,
  onMissing: OnMissing,
): CartItemCustomization | undefined => {
  const { variant_information: chosenVariant, addon_information: information, children } = customization;
  const variant = dish.variants
    .flatMap(({ options }) => options)
    .find(({ id }) => isSameId(id, chosenVariant?.variant_id));
  if (chosenVariant && !variant?.orderingModeData.stock) return void onMissing();

  const addons = checkAddons(customization, [...(variant?.addons ?? []), ...dish.addon_groups], onMissing);
  const offerCategoryId = dish.secondary_category_id ?? variant?.secondary_category_id;
  const partners = children && checkPartners(children, dish, offerCategoryId, menu);
  if (children && !partners) return void onMissing();

  const prices = pricesNow(variant ?? dish, menu.isMember);
  const addonAmount = calculateAddonAmount(addons);
  const struckPrice = getPriceToLineThough({ ...prices, userHasMembership: menu.isMember });
  const currentVariant = chosenVariant &&
    variant && {
      ...chosenVariant,
      ...prices,
      userHasMembership: menu.isMember,
      orderingModeData: variant.orderingModeData,
    };
  const currentInformation = information && {
    ...information,
    total_price_with_addon: unitPriceOf(prices, addonAmount, menu.isMember),
    amount_without_discount: struckPrice === undefined ? undefined : unitPriceOf({ price: struckPrice }, addonAmount),
  };
  return {
    ...customization,
    ...addons,
    ...(currentVariant && { variant_information: currentVariant }),
    ...(currentInformation && { addon_information: currentInformation }),
    ...(partners && { children: partners }),
  };
};

/** Updates an entry to the current prices. */
const checkEntry = (
  entry: CartItemEntry,
  dish: MenuItemView | undefined,
  menu: Menu,
  onMissing: OnMissing,
): CartItemEntry | undefined => {
  const { customizations, children } = entry;
  if (!dish?.currently_available || !dish.orderingModeData.stock) return void onMissing();
  if (customizations && dish.addon_groups.length === 0 && dish.variants.length === 0) return void onMissing();

  const current: CartItemCustomization[] = [];
  for (const customization of customizations ?? []) {
    const checked = checkCustomization(customization, dish, menu, onMissing);
    if (!checked) return undefined;
    current.push(checked);
  }
  const partners = children && checkPartners(children, dish, dish.secondary_category_id, menu);
  if (children && !partners) return void onMissing();
  const checked = {
    ...entry,
    // The entry's own price is only for plain units.
    ...(entry.quantity > 0 && pricesNow(dish, menu.isMember)),
    orderingModeData: dish.orderingModeData,
    ordering_modes: dish.ordering_modes,
    ...(partners && { children: partners }),
    ...(customizations && { customizations: current }),
  };
  return recalculateEntry(checked, menu.isMember);
};

/**
 * Updates a cart to the menu's current prices. If a dish, or a size, add-on or pair chosen for it, is no longer
 * available, removes its whole entry. Unchanged entries stay the same objects, and so does an unchanged cart. `dropped`
 * lists the removed entries. An entry is listed several times if several of its add-ons are unavailable.
 */
export const matchCartToMenu = ({ cartItems, ...menu }: Menu & { cartItems: CartItems }) => {
  const dropped: CartItemEntry[] = [];
  const checked: CartItems = {};
  for (const [key, entry] of Object.entries(cartItems)) {
    const dish = menu.findDish(key.trim(), entry.itemCategory?.category_id);
    const current = checkEntry(entry, dish, menu, () => dropped.push(entry));
    if (current && !dropped.includes(entry)) checked[key] = isEqual(current, entry) ? entry : current;
  }
  const isUnchanged =
    Object.keys(checked).length === Object.keys(cartItems).length &&
    Object.entries(checked).every(([key, entry]) => cartItems[key] === entry);
  return { cartItems: isUnchanged ? cartItems : checked, dropped };
};
