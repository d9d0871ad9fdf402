import type { OutletOffer } from '../../src/constants/records/offer.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isCancelled } from '../orders/steps.ts';
import { modeIds } from '../restaurant/outlets.ts';
import { textIn, type Texts } from '../restaurant/texts.ts';
import type { World } from '../worlds.ts';

export type OfferPlace = 'display_in_cart_tab' | 'display_in_offers_tab';

type OfferType =
  'percentage_discount' | 'flat_discount' | 'buy_x_get_y' | 'free_items' | 'free_delivery' | 'bogo_with_view';

/** An offer as the restaurant has set it up. */
export interface StoredOffer {
  offer_id: number;
  coupon_code: string;
  offer_type: OfferType;
  title: Texts;
  description: Texts;
  terms: Texts[];
  /** Ids of the ordering modes that have it. */
  modes: number[];
  /** Where it is listed. Whoever knows the code of one that is listed nowhere can use it all the same. */
  places: OfferPlace[];
  /** A voucher of this pass: only its owner can use it. */
  passId?: ServerId;
  /** The server applies it by itself. */
  auto_apply?: boolean;
  /** Stands alone: any other offer takes its place. */
  isExclusive?: boolean;
  promo_consolidation?: boolean;
  hide_on_exhaustion?: boolean;
  /** Its last day, "YYYY-MM-DD". */
  endsOn?: string;
  max_usage_count?: number;
  /** Uses before this world began. Its own are counted in its orders. */
  usedBefore?: number;
  max_usage_count_per_user?: number;

  /** What the dishes must come to. */
  min_cart_amount?: number;
  /** So many dishes of these categories have to be among them, one if there is no number. */
  categories?: number[];
  minimum_required_item_count?: number;
  /** The app shows how far the cart is from it. */
  isSuggested?: boolean;

  /** What it takes off, in percent or as an amount. */
  percentage?: number;
  amount?: number;
  max_discount_amount?: number;
  /** The dish that comes with it. */
  freeItemId?: number;
}

const same = (one: ServerId | undefined, other: ServerId | undefined) => String(one) === String(other);

export const offerWithCode = ({ state }: World, code: string) =>
  state.offers.find(({ coupon_code }) => coupon_code.toLowerCase() === code.trim().toLowerCase());

export const offersWithIds = ({ state }: World, ids: ServerId[] = []): StoredOffer[] =>
  ids.flatMap((id) => state.offers.find(({ offer_id }) => same(offer_id, id)) ?? []);

/**
 * How often it was used, by this guest and in all. An order that was cancelled counts for nothing, and neither does the
 * order that `cartId` has become: a cart does not lose an offer by being ordered.
 */
export const usesOf = ({ state }: World, { offer_id, usedBefore = 0 }: StoredOffer, cartId?: number) => {
  const countIn = ({ orders }: World['state']['guest']) =>
    orders.filter(
      (order) =>
        order.cart_id !== cartId &&
        !isCancelled(order) &&
        order.cart?.offers?.some((offer) => same(offer.offer_id, offer_id)),
    ).length;
  const byGuest = state.guest.token ? countIn(state.guest) : 0;
  const byOthers = state.otherGuests.reduce((total, account) => total + countIn(account), 0);
  return { byGuest, inAll: usedBefore + countIn(state.guest) + byOthers };
};

export const hasEnded = ({ endsOn }: StoredOffer) =>
  endsOn !== undefined && endsOn < new Date().toISOString().slice(0, 10);

const dayIn = (language: string, day: string) =>
  new Intl.DateTimeFormat(`${language}-IN`, { dateStyle: 'long', timeZone: 'UTC' }).format(new Date(day));

/** An offer as phones get it. */
export const sentOffer = (world: World, offer: StoredOffer, language: string): OutletOffer => {
  const uses = usesOf(world, offer);
  return {
    offer_id: offer.offer_id,
    title: textIn(language, offer.title),
    description: textIn(language, offer.description),
    coupon_code: offer.coupon_code,
    offer_type: offer.offer_type,
    terms_and_conditions: offer.terms.map((term) => textIn(language, term)).join('\n'),
    ordering_modes: offer.modes.map((id) => ({ restaurant_ordering_mode_id: id })),
    delivery: offer.modes.includes(modeIds.delivery),
    takeaway: offer.modes.includes(modeIds.takeaway),
    dine_in: [modeIds.fine_dine, modeIds.qsr, modeIds.self_serve].some((id) => offer.modes.includes(id)),
    validate_to: offer.endsOn ? dayIn(language, offer.endsOn) : null,
    max_usage_count: offer.max_usage_count ?? 0,
    offer_usage_count: uses.inAll,
    max_usage_count_per_user: offer.max_usage_count_per_user ?? 0,
    offer_usage_count_per_customer: uses.byGuest,
    hide_on_exhaustion: offer.hide_on_exhaustion ?? false,
    auto_apply: offer.auto_apply ?? false,
    allow_offer_clubbing: offer.isExclusive ? 0 : 1,
    promo_consolidation: offer.promo_consolidation ?? false,
  };
};

/** What is listed at one place of the app; for the owner of a pass also what the pass brings. */
export const listedOffers = ({ state }: World, place: OfferPlace) =>
  state.offers.filter(
    (offer) =>
      offer.places.includes(place) &&
      !hasEnded(offer) &&
      (offer.passId === undefined || Boolean(state.guest.token && state.guest.hasVoucherPass)),
  );
