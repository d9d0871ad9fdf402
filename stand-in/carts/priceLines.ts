import { roundToCents } from '../../src/constants/readNumber.ts';
import type {
  CartErrors,
  CartItemCustomization,
  CartItemEntry,
  CartItems,
  SelectedAddonChoice,
  ServerCartItem,
} from '../../src/constants/records/cart.ts';
import type {
  AddonLink,
  CachedMenu,
  MenuItem,
  ModeDetail,
  TranslationEntry,
  VariantOption,
} from '../../src/constants/records/menu.ts';
import type { Amount, ServerId, TranslationMap } from '../../src/constants/records/values.ts';
import { amount } from '../money.ts';
import { WrongRequest } from '../route.ts';

/** A line of the server's cart, with the tax rate and packaging charge of its dish. */
export interface PricedLine extends ServerCartItem {
  gst_slab: number;
  packaging_charge: number;
  children?: PricedLine[];
}

/** What the prices and texts of a cart's lines depend on. */
export interface Shop {
  menu: CachedMenu;
  modeId: number;
  languageId: number;
}

/** Thrown if a dish or add-on can't be ordered as chosen. `translation` is its name for the guest. */
class NotSold extends Error {
  readonly what: 'item' | 'addon';
  readonly translation: TranslationMap;

  constructor(what: 'item' | 'addon', translation: TranslationMap) {
    super(`This ${what} is not sold`);
    this.what = what;
    this.translation = translation;
  }
}

const same = (one: ServerId | undefined, other: ServerId | undefined) => String(one) === String(other);

const detailIn = ({ modeId }: Shop, details: ModeDetail[] | undefined) =>
  details?.find((detail) => same(detail.restaurant_ordering_mode_id ?? undefined, modeId));

const isSold = (detail: ModeDetail | undefined): detail is ModeDetail => Boolean(detail?.stock && !detail.hidden);

const titlesOf = (translations: TranslationEntry[] = [], field = 'title'): TranslationMap =>
  Object.fromEntries(
    translations
      .filter((entry) => entry.module_field_name === field)
      .map((entry) => [entry.language_id, { title: entry.translation_value }]),
  );

const titleIn = ({ languageId }: Shop, titles: TranslationMap) =>
  (titles[languageId] ?? Object.values(titles)[0])?.title ?? '';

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
  const categories = offer?.offer_categories ?? [];
  const isIncluded = categories.some(({ required_item_category_id }) =>
    item.categories?.some(({ category_id }) => same(category_id, required_item_category_id)),
  );
  return categories.length === 0 || isIncluded ? amount(offer?.percentage) : 0;
};

const pricesOf = (detail: ModeDetail, memberPrice: Amount | null | undefined, discount: number) => ({
  price: amount(detail.price),
  discounted_price: roundToCents(amount(detail.price) - (amount(detail.price) * discount) / 100),
  compare_price: amount(detail.compare_price),
  membership_price: amount(memberPrice) || amount(detail.membership_price) || null,
});

const optionOf = (shop: Shop, item: MenuItem, chosen: CartItemCustomization | undefined) => {
  const wanted = chosen?.variant_information;
  const option = shop.menu.item_variant_options?.find(
    (each) =>
      same(each.id, wanted?.variant_id) &&
      item.variant_links?.some((group) => same(group.id, each.item_variant_group_id)),
  );
  const needsOption = Boolean(item.variant_links?.length);
  if (needsOption !== Boolean(option) || (wanted && !option))
    throw new NotSold('item', titlesOf(item.item_translations));
  return option;
};

const variantOf = (shop: Shop, item: MenuItem, option: VariantOption, prices: ReturnType<typeof pricesOf>) => {
  const group = item.variant_links?.find(({ id }) => same(id, option.item_variant_group_id));
  return {
    id: option.id,
    title: titleIn(shop, titlesOf(option.item_variant_option_translations)),
    description: null,
    food_type: option.food_type,
    ...prices,
    variant_group_information: {
      id: option.item_variant_group_id,
      title: titleIn(shop, titlesOf(group?.variant_group_translations)),
    },
  };
};

const choicesIn = (chosen: CartItemCustomization | undefined) =>
  Object.entries(chosen ?? {}).flatMap(([groupId, choices]: [string, unknown]) =>
    Array.isArray(choices) ? [{ groupId, choices: choices as SelectedAddonChoice[] }] : [],
  );

/** The chosen add-ons at current prices. Throws if one isn't available, or if a group has too few or too many. */
const addonsOf = (shop: Shop, links: AddonLink[] = [], chosen: CartItemCustomization | undefined) => {
  const wanted = choicesIn(chosen);
  const unknownGroup = wanted.find(
    ({ groupId }) => !links.some((link) => same(link.restaurant_addon_group_id, groupId)),
  );
  if (unknownGroup)
    throw new NotSold('addon', { [shop.languageId]: { title: unknownGroup.choices[0]?.group_name ?? '' } });

  return links.flatMap(({ restaurant_addon_group_id: id }) => {
    const group = shop.menu.restaurant_addon_group?.find((each) => same(each.id, id));
    const groupTitles = titlesOf(group?.addon_group_translations, 'group_name');
    const choices = wanted.find(({ groupId }) => same(groupId, id))?.choices ?? [];
    const [least, most] = [group?.min_addons ?? 0, group?.max_addons || Infinity];
    if (choices.length < least || choices.length > most) throw new NotSold('addon', groupTitles);

    return choices.map((choice) => {
      const known = shop.menu.restaurant_addon_group_choices?.find(
        (each) => same(each.id, choice.choice_id) && same(each.restaurant_addon_group_id, id),
      );
      const titles = titlesOf(known?.addon_choice_translations, 'name');
      const detail = detailIn(shop, known?.choice_ordering_mode_details);
      if (!isSold(detail)) throw new NotSold('addon', known ? titles : { [shop.languageId]: { title: choice.name } });
      return {
        addon_group_id: Number(id),
        choice_id: choice.choice_id,
        name: titleIn(shop, titles),
        price: amount(detail.price),
        group_name: titleIn(shop, groupTitles),
      };
    });
  });
};

interface Part {
  quantity: number;
  chosen?: CartItemCustomization;
  partners?: CartItems;
}

const lineOf = (shop: Shop, item: MenuItem, { quantity, chosen, partners }: Part): PricedLine => {
  const titles = titlesOf(item.item_translations);
  const option = optionOf(shop, item, chosen);
  const itemDetail = detailIn(shop, item.item_ordering_mode_details);
  const detail = option ? detailIn(shop, option.item_variant_option_ordering_mode) : itemDetail;
  if (!isSold(itemDetail) || !isSold(detail)) throw new NotSold('item', titles);
  const prices = pricesOf(detail, option?.membership_price, discountOn(shop, item));
  return {
    item_id: item.id,
    cart_item_id: 0,
    title: titleIn(shop, titles),
    food_type: item.food_type,
    show_agmark: item.show_agmark,
    ...prices,
    quantity,
    promotional_quantity: 0,
    customizations: addonsOf(shop, option ? option.addon_links : item.addon_groups, chosen),
    ...(option && { variant_option_information: variantOf(shop, item, option, prices) }),
    ...(partners && { children: Object.entries(partners).flatMap((partner) => linesOf(shop, partner)) }),
    gst_slab: amount(detail.gst_slab),
    packaging_charge: amount(detail.packaging_charge),
  };
};

/** Reports quantities that don't add up as a wrong request, because only a bug in the app can cause them. */
const checkCounts = (key: string, entry: CartItemEntry, parts: Part[]) => {
  const counts = parts.map(({ quantity }) => quantity);
  const isWhole = counts.every((count) => Number.isInteger(count) && count >= 0);
  if (!/^ \d+$/.test(key)) throw new WrongRequest(`items: "${key}" is not a dish key`);
  if (!isWhole || counts.reduce((sum, count) => sum + count, 0) !== entry.total_quantity)
    throw new WrongRequest(`items: "${key}" has ${counts.join(' + ')} units, but a total of ${entry.total_quantity}`);
};

/** Returns one line for each way in which the guest has configured the dish. */
const linesOf = (shop: Shop, [key, entry]: [string, CartItemEntry]): PricedLine[] => {
  const parts: Part[] = [
    { quantity: entry.quantity, partners: entry.children },
    ...(entry.customizations ?? []).map((chosen) => ({
      quantity: chosen.addon_information?.quantity ?? 0,
      chosen,
      partners: chosen.children,
    })),
  ];
  checkCounts(key, entry, parts);
  const item = shop.menu.items?.find(({ id }) => same(id, key.trim()));
  if (!item) throw new NotSold('item', entry.translation ?? {});
  return parts.filter(({ quantity }) => quantity > 0).map((part) => lineOf(shop, item, part));
};

/** Prices the app's cart from the menu and ignores the app's own prices. `errors` lists what can't be ordered. */
export const priceLines = (shop: Shop, items: CartItems): { lines: PricedLine[]; errors?: CartErrors } => {
  const refused: NotSold[] = [];
  const lines = Object.entries(items).flatMap((entry) => {
    try {
      return linesOf(shop, entry);
    } catch (error) {
      if (!(error instanceof NotSold)) throw error;
      refused.push(error);
      return [];
    }
  });
  const named = (what: NotSold['what']) =>
    refused.filter((error) => error.what === what).map(({ translation }) => ({ translation }));
  return {
    lines,
    ...(refused.length > 0 && {
      errors: { invalid_items_errors: named('item'), invalid_addon_errors: named('addon') },
    }),
  };
};
