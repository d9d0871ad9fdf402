import type { OutletOffer } from '../../src/constants/records/offer.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { benefitOf } from '../offers/benefits.ts';
import { type Basket, unmetCondition } from '../offers/conditions.ts';
import { offersWithIds, offerWithCode, sentOffer, type StoredOffer } from '../offers/offers.ts';
import { languageIdOf, textIn, type Texts } from '../restaurant/texts.ts';
import { Refusal } from '../route.ts';
import type { World } from '../worlds.ts';
import type { StoredCart } from './carts.ts';
import type { PricedLine } from './priceLines.ts';

export interface CartOffers {
  /** Each includes its `offer_discount_amount`. */
  offers: OutletOffer[];
  /** What all offers together save on the dishes. */
  discount: number;
  /** Free dishes. Their `quantity` is 0, because `promotional_quantity` counts the free units. */
  freeLines: PricedLine[];
}

const basketOf = ({ state }: World, cart: StoredCart): Basket => ({
  menu: state.menus[cart.outlet_id],
  lines: cart.cart_items,
  modeId: cart.ordering_mode_id,
  languageId: languageIdOf(cart.language),
  cartId: cart.cart_id,
});

const isCartDiscount = ({ offer_type }: StoredOffer) => ['percentage_discount', 'flat_discount'].includes(offer_type);

/** A cart can have only one percentage or flat discount, and an exclusive offer can't be combined with any other. */
const excludes = (one: StoredOffer, other: StoredOffer) =>
  Boolean(one.isExclusive || other.isExclusive) || (isCartDiscount(one) && isCartDiscount(other));

const includesOffer = (ids: ServerId[] = [], { offer_id }: StoredOffer) => ids.some((id) => isSameId(id, offer_id));

const nothingToGain: Texts = [
  "This code doesn't apply to anything in your cart.",
  'इस कार्ट पर इस कोड से कोई लाभ नहीं होगा।',
  'આ કાર્ટ પર આ કોડથી કોઈ લાભ નહીં થાય.',
];

/** Why the cart can't have the offer, worded for the guest. `undefined` if it can. */
const reasonAgainst = (world: World, offer: StoredOffer, basket: Basket): Texts | undefined => {
  const unmet = unmetCondition(world, offer, basket);
  if (unmet) return unmet;
  const isUseful = offer.offer_type === 'free_delivery' || benefitOf(offer, basket).discount > 0;
  return isUseful ? undefined : nothingToGain;
};

/** The guest's own choices come first. Automatic offers are only added if they can be combined with the rest. */
const appliedTo = (world: World, cart: StoredCart, basket: Basket) => {
  const isPossible = (offer: StoredOffer) => !reasonAgainst(world, offer, basket);
  const applied = offersWithIds(world, cart.offer_ids).filter(isPossible);
  const automatic = world.state.offers.filter(
    (offer) =>
      offer.auto_apply &&
      !includesOffer(cart.offer_ids, offer) &&
      !includesOffer(cart.user_removed_offer_ids, offer) &&
      isPossible(offer),
  );
  for (const offer of automatic) if (!applied.some((other) => excludes(offer, other))) applied.push(offer);
  return applied;
};

/** All offers that apply to the cart, including automatic ones. */
export const offersOn = (world: World, cart: StoredCart): CartOffers => {
  const basket = basketOf(world, cart);
  const applied = appliedTo(world, cart, basket).map((offer) => ({ offer, ...benefitOf(offer, basket) }));
  return {
    offers: applied.map(({ offer, discount }) => ({
      ...sentOffer(world, offer, cart.language),
      offer_discount_amount: discount,
    })),
    discount: applied.reduce((total, { discount }) => total + discount, 0),
    // The ids start at 90, because `fillCart` numbers the other lines from 1.
    freeLines: applied
      .flatMap(({ freeLines }) => freeLines)
      .map((line, index) => ({ ...line, cart_item_id: cart.cart_id * 100 + 90 + index })),
  };
};

const unknownCode: Texts = [
  "We don't recognise this code. Please check the spelling.",
  'ऐसा कोई कोड नहीं है। क्या यह सही लिखा है?',
  'આવો કોઈ કોડ નથી. શું તે બરાબર લખ્યો છે?',
];
const appliedAlready: Texts = [
  'This code is on your cart already.',
  'यह कोड आपके कार्ट पर पहले से लगा हुआ है।',
  'આ કોડ તમારા કાર્ટ પર લાગેલો જ છે.',
];

/** Applies a coupon and removes offers that can't be combined with it. */
export const applyCode = (world: World, cart: StoredCart, code: string, language: string) => {
  const refuse = (texts: Texts) => new Refusal(textIn(language, texts));
  const offer = offerWithCode(world, code);
  if (!offer) throw refuse(unknownCode);
  const basket = basketOf(world, cart);
  const reason = reasonAgainst(world, offer, basket);
  if (reason) throw refuse(reason);
  const applied = appliedTo(world, cart, basket);
  if (applied.includes(offer)) throw refuse(appliedAlready);
  cart.offer_ids = [...applied.filter((other) => !excludes(offer, other)), offer].map(({ offer_id }) => offer_id);
  cart.user_removed_offer_ids = cart.user_removed_offer_ids?.filter((id) => !isSameId(id, offer.offer_id));
};

/** Removes offers that a changed cart no longer qualifies for. Returns the reasons, except for automatic offers. */
export const dropLostOffers = (world: World, cart: StoredCart): string[] => {
  const basket = basketOf(world, cart);
  const lost = offersWithIds(world, cart.offer_ids).flatMap((offer) => {
    const reason = reasonAgainst(world, offer, basket);
    return reason ? [{ offer, reason }] : [];
  });
  cart.offer_ids = cart.offer_ids?.filter((id) => !lost.some(({ offer }) => isSameId(id, offer.offer_id)));
  if (cart.cart_items.length === 0) return [];
  return lost.filter(({ offer }) => !offer.auto_apply).map(({ reason }) => textIn(cart.language, reason));
};
