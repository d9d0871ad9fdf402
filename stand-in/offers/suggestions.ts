import type { CartItems } from '../../src/constants/records/cart.ts';
import type { SuggestedOffer } from '../../src/constants/records/offer.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { priceLines } from '../carts/priceLines.ts';
import type { Shop } from '../carts/shop.ts';
import { textIn, type Texts } from '../restaurant/texts.ts';
import type { World } from '../worlds.ts';
import { benefitOf } from './benefits.ts';
import { type Basket, missingFor } from './conditions.ts';
import { hasEnded, type StoredOffer, usesOf } from './offers.ts';

const isUsedUp = (world: World, offer: StoredOffer) => {
  const uses = usesOf(world, offer);
  // 0 and `undefined` mean that there is no limit.
  return (
    uses.total >= (offer.max_usage_count || Infinity) || uses.byGuest >= (offer.max_usage_count_per_user || Infinity)
  );
};

/** Adds the parent category of each menu section. */
const withParents = ({ menu }: Shop, ids: ServerId[]) =>
  ids.flatMap((id) => [
    Number(id),
    Number(menu.sub_categories?.find((section) => isSameId(section.id, id))?.parent_id ?? id),
  ]);

/**
 * The offers to suggest for a cart, and what the cart still needs for each. Offers for certain categories are only
 * suggested if `categoryIds` includes one of these categories or their sections.
 */
export const suggestionsFor = (
  world: World,
  shop: Shop,
  items: CartItems,
  categoryIds: ServerId[],
  language: string,
): SuggestedOffer[] => {
  const basket: Basket = { ...shop, lines: priceLines(shop, items).lines };
  const relevantIds = withParents(shop, categoryIds);
  return world.state.offers
    .filter(
      (offer) =>
        offer.isSuggested &&
        offer.modes.includes(shop.modeId) &&
        !hasEnded(offer) &&
        !isUsedUp(world, offer) &&
        (offer.categories?.some((id) => relevantIds.includes(id)) ?? true),
    )
    .map((offer) => {
      const missing = missingFor(offer, basket);
      const saving: Texts = offer.amount
        ? [` to save ₹${offer.amount}`, `, ₹${offer.amount} बचाएँ`, `, ₹${offer.amount} બચાવો`]
        : ['', '', ''];
      return {
        offer_id: offer.offer_id,
        coupon_code: offer.coupon_code,
        messages: missing ? [textIn(language, missing) + textIn(language, saving)] : [],
        is_unloacked: !missing,
        max_discount_amount: offer.max_discount_amount ?? offer.amount ?? benefitOf(offer, basket).discount,
        min_cart_amount: offer.min_cart_amount ?? 0,
        minimum_required_item_count: offer.minimum_required_item_count ?? 0,
        categories: offer.categories ?? [],
      };
    });
};
