import { readNumber, roundToCents } from '../../src/constants/readNumber.ts';
import type {
  CartErrors,
  CartItemCustomization,
  CartItemEntry,
  CartItems,
  ServerCartItem,
} from '../../src/constants/records/cart.ts';
import type { MenuItem, ModeDetail, VariantOption } from '../../src/constants/records/menu.ts';
import type { Amount } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { WrongRequest } from '../route.ts';
import { priceAddons } from './priceAddons.ts';
import { detailIn, isSold, NotSold, type Shop, titleIn, titlesOf } from './shop.ts';

/** A line of the server's cart, with the tax rate and packaging charge of its dish. */
export interface PricedLine extends ServerCartItem {
  gst_slab: number;
  packaging_charge: number;
  children?: PricedLine[];
}

/** A date without a time means the whole day. */
const isNow = (from?: string | null, to?: string | null) => {
  const timeOf = (date: string, hour: string) => Date.parse(date.length > 10 ? date : `${date}T${hour}`);
  return !from || !to || (timeOf(from, '00:00') <= Date.now() && Date.now() < timeOf(to, '24:00'));
};

/** The menu discount on a dish, in percent. Without categories, the offer covers the whole menu. */
const discountOn = (shop: Shop, item: MenuItem) => {
  const offer = shop.menu.offers?.find(
    (each) =>
      each.offer_type === 'menu_discount' &&
      each.active &&
      !each.hidden &&
      each.allow_offer_clubbing &&
      detailIn(shop, each.ordering_modes) &&
      isNow(each.validate_from, each.validate_to),
  );
  if (!offer) return 0;
  const categories = offer.offer_categories ?? [];
  const isIncluded = categories.some(({ required_item_category_id }) =>
    item.categories?.some(({ category_id }) => isSameId(category_id, required_item_category_id)),
  );
  return categories.length === 0 || isIncluded ? readNumber(offer.percentage) : 0;
};

const pricesOf = (detail: ModeDetail, memberPrice: Amount | null | undefined, discount: number) => {
  const price = readNumber(detail.price);
  return {
    price,
    discounted_price: roundToCents(price - (price * discount) / 100),
    compare_price: readNumber(detail.compare_price),
    membership_price: readNumber(memberPrice) || readNumber(detail.membership_price) || null,
  };
};

/** `undefined` if the dish has no variants. Throws if the choice is missing or isn't one of them. */
const chosenVariant = (shop: Shop, item: MenuItem, customization: CartItemCustomization | undefined) => {
  const chosen = customization?.variant_information;
  const variant = shop.menu.item_variant_options?.find(
    ({ id, item_variant_group_id }) =>
      isSameId(id, chosen?.variant_id) &&
      item.variant_links?.some((group) => isSameId(group.id, item_variant_group_id)),
  );
  if (!variant && (chosen || item.variant_links?.length)) throw new NotSold('item', titlesOf(item.item_translations));
  return variant;
};

const variantInformation = (
  shop: Shop,
  item: MenuItem,
  variant: VariantOption,
  prices: ReturnType<typeof pricesOf>,
) => {
  const group = item.variant_links?.find(({ id }) => isSameId(id, variant.item_variant_group_id));
  return {
    id: variant.id,
    title: titleIn(shop, titlesOf(variant.item_variant_option_translations)),
    description: null,
    food_type: variant.food_type,
    ...prices,
    variant_group_information: {
      id: variant.item_variant_group_id,
      title: titleIn(shop, titlesOf(group?.variant_group_translations)),
    },
  };
};

/** Units of a dish that the guest has configured in the same way. */
interface Configuration {
  quantity: number;
  customization?: CartItemCustomization;
  /** The second dishes, if the dish is sold in pairs. */
  partners?: CartItems;
}

const lineOf = (shop: Shop, item: MenuItem, { quantity, customization, partners }: Configuration): PricedLine => {
  const titles = titlesOf(item.item_translations);
  const variant = chosenVariant(shop, item, customization);
  const itemDetail = detailIn(shop, item.item_ordering_mode_details);
  const detail = variant ? detailIn(shop, variant.item_variant_option_ordering_mode) : itemDetail;
  if (!isSold(itemDetail) || !isSold(detail)) throw new NotSold('item', titles);
  const prices = pricesOf(detail, variant?.membership_price, discountOn(shop, item));
  // If a dish has variants, its add-ons are listed with each variant.
  const addonLinks = (variant ? variant.addon_links : item.addon_groups) ?? [];
  return {
    item_id: item.id,
    cart_item_id: 0,
    title: titleIn(shop, titles),
    food_type: item.food_type,
    show_agmark: item.show_agmark,
    ...prices,
    quantity,
    promotional_quantity: 0,
    customizations: priceAddons(shop, addonLinks, customization),
    ...(variant && { variant_option_information: variantInformation(shop, item, variant, prices) }),
    ...(partners && { children: Object.entries(partners).flatMap(([key, partner]) => linesOf(shop, key, partner)) }),
    gst_slab: readNumber(detail.gst_slab),
    packaging_charge: readNumber(detail.packaging_charge),
  };
};

/** Reports quantities that don't add up as a wrong request, because only a bug in the app can cause them. */
const checkQuantities = (key: string, { total_quantity }: CartItemEntry, configurations: Configuration[]) => {
  const quantities = configurations.map(({ quantity }) => quantity);
  const areWhole = quantities.every((quantity) => Number.isInteger(quantity) && quantity >= 0);
  if (!areWhole || quantities.reduce((sum, quantity) => sum + quantity, 0) !== total_quantity)
    throw new WrongRequest(`items: "${key}" has ${quantities.join(' + ')} units, but a total of ${total_quantity}`);
};

/** Returns one line for each way in which the guest has configured the dish. */
const linesOf = (shop: Shop, key: string, entry: CartItemEntry): PricedLine[] => {
  if (!/^ \d+$/.test(key)) throw new WrongRequest(`items: "${key}" is not a dish key`);
  const configurations: Configuration[] = [
    { quantity: entry.quantity, partners: entry.children },
    ...(entry.customizations ?? []).map((customization) => ({
      quantity: customization.addon_information?.quantity ?? 0,
      customization,
      partners: customization.children,
    })),
  ];
  checkQuantities(key, entry, configurations);
  const item = shop.menu.items?.find(({ id }) => isSameId(id, key.trim()));
  if (!item) throw new NotSold('item', entry.translation ?? {});
  return configurations
    .filter(({ quantity }) => quantity > 0)
    .map((configuration) => lineOf(shop, item, configuration));
};

/** Prices the app's cart from the menu and ignores the app's own prices. `errors` lists what can't be ordered. */
export const priceLines = (shop: Shop, items: CartItems): { lines: PricedLine[]; errors?: CartErrors } => {
  const lines: PricedLine[] = [];
  const refused: NotSold[] = [];
  for (const [key, entry] of Object.entries(items)) {
    try {
      lines.push(...linesOf(shop, key, entry));
    } catch (error) {
      if (!(error instanceof NotSold)) throw error;
      refused.push(error);
    }
  }
  if (refused.length === 0) return { lines };

  const refusedAs = (what: NotSold['what']) =>
    refused.filter((error) => error.what === what).map(({ translation }) => ({ translation }));
  return { lines, errors: { invalid_items_errors: refusedAs('item'), invalid_addon_errors: refusedAs('addon') } };
};
