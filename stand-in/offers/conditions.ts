import { roundToCents } from '../../src/constants/readNumber.ts';
import type { CachedMenu } from '../../src/constants/records/menu.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { allLines, grossOf } from '../carts/lineTotals.ts';
import type { PricedLine } from '../carts/priceLines.ts';
import { languages, type Texts } from '../restaurant/texts.ts';
import type { World } from '../worlds.ts';
import { hasEnded, type StoredOffer, usesOf } from './offers.ts';
import { ownsPass } from './passes.ts';

/** The parts of a cart that its offers depend on. */
export interface Basket {
  menu: CachedMenu | undefined;
  lines: PricedLine[];
  modeId: number;
  languageId: number;
  cartId?: number;
}

export const isInCategories = ({ menu }: Basket, itemId: ServerId, categories: number[]) =>
  menu?.items
    ?.find(({ id }) => isSameId(id, itemId))
    ?.categories?.some(
      ({ category_id, parent_id }) =>
        categories.includes(Number(category_id)) || categories.includes(Number(parent_id ?? 0)),
    ) ?? false;

const amountMissing = (offer: StoredOffer, { lines }: Basket) =>
  Math.max(0, roundToCents((offer.min_cart_amount ?? 0) - grossOf(lines)));

const dishesMissing = (offer: StoredOffer, basket: Basket) => {
  const { categories, minimum_required_item_count: least = categories ? 1 : 0 } = offer;
  const count = allLines(basket.lines)
    .filter(({ item_id }) => !categories || isInCategories(basket, item_id, categories))
    .reduce((total, { quantity }) => total + quantity, 0);
  return Math.max(0, least - count);
};

const categoryNamesOf = ({ menu }: Basket, { categories = [] }: StoredOffer): Texts => {
  const [english = '', hindi = '', gujarati = ''] = languages.map(({ language_id }) =>
    categories
      .map(
        (id) =>
          menu?.categories
            ?.find((category) => isSameId(category.id, id))
            ?.category_translations?.find((entry) => entry.language_id === language_id)?.translation_value ?? '',
      )
      .join(' / '),
  );
  return [english, hindi, gujarati];
};

/** What the cart still needs for the offer, worded for the guest. `undefined` if it needs nothing more. */
export const missingFor = (offer: StoredOffer, basket: Basket): Texts | undefined => {
  const dishes = dishesMissing(offer, basket);
  const amount = amountMissing(offer, basket);
  if (dishes > 0) {
    const [english, hindi, gujarati] = categoryNamesOf(basket, offer);
    return [
      `Add ${dishes} more from ${english || 'the menu'}`,
      `${hindi || 'मेन्यू'} से ${dishes} और चुनें`,
      `${gujarati || 'મેનુ'}માંથી ${dishes} વધુ ઉમેરો`,
    ];
  }
  if (amount > 0) return [`Add ₹${amount} more`, `₹${amount} और जोड़ें`, `₹${amount} વધુ ઉમેરો`];
  return undefined;
};

/** The first condition that the cart doesn't meet, worded for the guest. `undefined` if it meets them all. */
export const unmetCondition = (world: World, offer: StoredOffer, basket: Basket): Texts | undefined => {
  const { coupon_code: code, max_usage_count, max_usage_count_per_user } = offer;
  const uses = usesOf(world, offer, basket.cartId);
  if (hasEnded(offer)) return [`${code} has expired.`, `${code} एक्सपायर हो चुका है।`, `${code}ની મુદત પૂરી થઈ છે.`];
  if (offer.passId !== undefined && !ownsPass(world.state.guest))
    return [
      `${code} comes with the Grubvella Pass.`,
      `${code} ग्रबवेला पास के साथ मिलता है।`,
      `${code} ગ્રબવેલા પાસ સાથે મળે છે.`,
    ];
  if (max_usage_count_per_user && uses.byGuest >= max_usage_count_per_user)
    return [`You have already used ${code}.`, `आप ${code} इस्तेमाल कर चुके हैं।`, `તમે ${code} વાપરી ચૂક્યા છો.`];
  if (max_usage_count && uses.total >= max_usage_count)
    return [`${code} is used up.`, `${code} अब उपलब्ध नहीं है।`, `${code} હવે ઉપલબ્ધ નથી.`];
  if (!offer.modes.includes(basket.modeId))
    return [
      `${code} is not for this kind of order.`,
      `${code} इस तरह के ऑर्डर के लिए नहीं है।`,
      `${code} આ પ્રકારના ઑર્ડર માટે નથી.`,
    ];
  const missing = missingFor(offer, basket);
  return missing && [`${missing[0]} to use ${code}.`, `${code} के लिए ${missing[1]}।`, `${code} માટે ${missing[2]}.`];
};
