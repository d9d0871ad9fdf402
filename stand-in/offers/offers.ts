import type { OutletOffer } from '../../src/constants/records/offer.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { isCancelled } from '../orders/steps.ts';
import { modeIds } from '../restaurant/outlets.ts';
import { textIn, type Texts } from '../restaurant/texts.ts';
import type { GuestAccount } from '../state.ts';
import type { World } from '../worlds.ts';
import { ownsPass } from './passes.ts';

export type OfferPlace = 'display_in_cart_tab' | 'display_in_offers_tab';

type OfferType =
  'percentage_discount' | 'flat_discount' | 'buy_x_get_y' | 'free_items' | 'free_delivery' | 'bogo_with_view';

export interface StoredOffer {
  offer_id: number;
  coupon_code: string;
  offer_type: OfferType;
  title: Texts;
  description: Texts;
  terms: Texts[];
  /** Ids of the ordering modes in which guests can use the offer. */
  modes: number[];
  /** The lists in which the app shows the offer. If there are none, guests can still enter its code. */
  places: OfferPlace[];
  /** Set if the offer is a voucher of this pass. Only guests who own the pass can use it. */
  passId?: ServerId;
  auto_apply?: boolean;
  /** Can't be combined with any other offer. */
  isExclusive?: boolean;
  promo_consolidation?: boolean;
  hide_on_exhaustion?: boolean;
  /** The offer's last day, such as "2025-12-31". */
  endsOn?: string;
  max_usage_count?: number;
  /** How many times the offer was used before this world was created. Later uses are counted from its orders. */
  usedBefore?: number;
  max_usage_count_per_user?: number;

  /** Minimum total of the dishes. */
  min_cart_amount?: number;
  /** The cart needs `minimum_required_item_count` dishes from these categories, or one if that isn't set. */
  categories?: number[];
  minimum_required_item_count?: number;
  /** The app suggests the offer and shows what the cart still needs for it. */
  isSuggested?: boolean;

  percentage?: number;
  /** A flat discount. */
  amount?: number;
  max_discount_amount?: number;
  freeItemId?: number;
}

export const offerWithCode = ({ state }: World, code: string) =>
  state.offers.find(({ coupon_code }) => coupon_code.toLowerCase() === code.trim().toLowerCase());

export const offersWithIds = ({ state }: World, ids: ServerId[] = []): StoredOffer[] =>
  ids.flatMap((id) => state.offers.find(({ offer_id }) => isSameId(offer_id, id)) ?? []);

/**
 * How many times the offer was used, by this guest and by everyone. Leaves out cancelled orders, and the order made
 * from `cartId`, because a cart must keep its offers once it is ordered.
 */
export const usesOf = ({ state }: World, { offer_id, usedBefore = 0 }: StoredOffer, cartId?: number) => {
  const countIn = ({ orders }: GuestAccount) =>
    orders.filter(
      (order) =>
        order.cart_id !== cartId &&
        !isCancelled(order) &&
        order.cart?.offers?.some((offer) => isSameId(offer.offer_id, offer_id)),
    ).length;
  const byGuest = state.guest.token ? countIn(state.guest) : 0;
  const byOthers = state.otherGuests.reduce((total, account) => total + countIn(account), 0);
  return { byGuest, total: usedBefore + countIn(state.guest) + byOthers };
};

export const hasEnded = ({ endsOn }: StoredOffer) =>
  endsOn !== undefined && endsOn < new Date().toISOString().slice(0, 10);

const dayIn = (language: string, day: string) =>
  new Intl.DateTimeFormat(`${language}-IN`, { dateStyle: 'long', timeZone: 'UTC' }).format(new Date(day));

/** An offer as the app receives it. */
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
    offer_usage_count: uses.total,
    max_usage_count_per_user: offer.max_usage_count_per_user ?? 0,
    offer_usage_count_per_customer: uses.byGuest,
    hide_on_exhaustion: offer.hide_on_exhaustion ?? false,
    auto_apply: offer.auto_apply ?? false,
    allow_offer_clubbing: offer.isExclusive ? 0 : 1,
    promo_consolidation: offer.promo_consolidation ?? false,
  };
};

/** The offers in one of the app's lists. Includes the vouchers of a pass only if the guest owns it. */
export const listedOffers = ({ state }: World, place: OfferPlace) =>
  state.offers.filter(
    (offer) =>
      offer.places.includes(place) && !hasEnded(offer) && (offer.passId === undefined || ownsPass(state.guest)),
  );
