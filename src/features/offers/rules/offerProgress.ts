import { DELIVERY_MODE } from '@/constants/appConstants';
import { readNumber, roundToCents } from '@/constants/readNumber';
import type { CartItemEntry, CartItems } from '@/constants/records/cart';
import type { ApplicableOffer, SuggestedOffer } from '@/constants/records/offer';
import type { OutletSettings } from '@/constants/records/outlet';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';

/** Takes the place of an offer id in the list of celebrated steps. */
const FREE_DELIVERY_STEP = 'free_delivery';

export const coversCategory = ({ categories }: ApplicableOffer, categoryId: ServerId | null) =>
  !categories?.length || categories.some((id) => isSameId(id, categoryId));

export const isInCategory = ({ itemCategory }: CartItemEntry, categoryId: ServerId | null) =>
  categoryId !== null && [itemCategory?.category_id, itemCategory?.parent_id].some((id) => isSameId(id, categoryId));

const paidLines = (cartItems: CartItems) =>
  Object.values(cartItems).filter(({ promotional_quantity }) => !promotional_quantity);

/** Leaves out every entry that has free units, and the second dish of a pair. */
const lineTotalOf = (cartItems: CartItems) =>
  paidLines(cartItems).reduce((sum, { total_amount }) => sum + readNumber(total_amount), 0);

/** Returns the unlocked steps and the next one. Later steps are hidden until all before them are unlocked. */
export const visibleSteps = (offers: SuggestedOffer[], categoryId: ServerId | null, cartItems: CartItems) => {
  if (paidLines(cartItems).length === 0) return [];
  const candidates = offers.filter((offer) => coversCategory(offer, categoryId));
  const locked = candidates.findIndex(({ is_unloacked }) => !is_unloacked);
  return locked < 0 ? candidates : candidates.slice(0, locked + 1);
};

interface Delivery {
  cartTotal: number;
  currencySymbol: string;
  /** The key of the selected ordering mode. */
  mode: string;
  settings?: OutletSettings | null;
}

/** Returns the step towards free delivery if the outlet charges for delivering small orders, but not large ones. */
export const freeDeliveryStep = ({ cartTotal, currencySymbol, mode, settings }: Delivery) => {
  const above = settings?.delivery_charge_above_threshold;
  const isOffered =
    above !== undefined &&
    above !== null &&
    Number(above) === 0 &&
    readNumber(settings?.delivery_charge_below_threshold) > 0;
  if (mode !== DELIVERY_MODE || !isOffered) return undefined;
  const threshold = readNumber(settings?.delivery_charge_threshold);
  return {
    is_unloacked: cartTotal >= threshold,
    min_cart_amount: threshold,
    coupon_code: 'Free Delivery',
    messages: [`Add ${currencySymbol}${roundToCents(threshold - cartTotal)} to get free delivery`],
  } satisfies ApplicableOffer;
};

interface Cart {
  cartItems: CartItems;
  /** The amount on the cart bar. */
  cartTotal: number;
}

const countsDishes = (tier: ApplicableOffer, { cartItems }: Cart) => {
  const least = tier.minimum_required_item_count ?? 0;
  const count = itemCountOf(tier, cartItems);
  const isAmountMissing = Boolean(tier.min_cart_amount) && lineTotalOf(cartItems) < (tier.min_cart_amount ?? 0);
  return least > 0 && (count < least || !isAmountMissing);
};

const itemCountOf = ({ categories }: ApplicableOffer, cartItems: CartItems) =>
  Object.values(cartItems)
    .filter(
      ({ itemCategory }) =>
        !categories?.length ||
        categories.some((id) => isSameId(id, itemCategory?.category_id || itemCategory?.parent_id)),
    )
    .reduce((sum, { total_quantity }) => sum + total_quantity, 0);

/**
 * Returns how much of `calculateEndValue` the guest has reached. If an offer requires both a number of dishes and an
 * amount, that is the number of dishes until there are enough, and then the amount until it is high enough.
 */
export const calculateCurrentValue = (tier: ApplicableOffer, cart: Cart) => {
  if (countsDishes(tier, cart)) return itemCountOf(tier, cart.cartItems);
  const isForAll = !tier.minimum_required_item_count && !tier.categories?.length;
  return isForAll ? cart.cartTotal : lineTotalOf(cart.cartItems);
};

export const calculateEndValue = (tier: ApplicableOffer, cart: Cart) =>
  (countsDishes(tier, cart) ? tier.minimum_required_item_count : tier.min_cart_amount) ?? 0;

interface Celebrated {
  hasAnimated: ServerId[];
  /** Whether the guest has just removed a dish. If so, only free delivery is celebrated. */
  wasDecrement: boolean;
}

/**
 * Returns which steps have been celebrated after a change, and whether to celebrate now. A step that is locked again
 * can be celebrated again later.
 */
export const celebrationOf = (steps: ApplicableOffer[], { hasAnimated, wasDecrement }: Celebrated) => {
  const idOf = ({ offer_id }: ApplicableOffer) => offer_id ?? FREE_DELIVERY_STEP;
  const isKnown = (step: ApplicableOffer) => hasAnimated.some((id) => isSameId(id, idOf(step)));
  const unlocked = steps.filter(
    (step) => step.is_unloacked && !isKnown(step) && (!wasDecrement || step.offer_id === undefined),
  );
  const locked = steps.filter((step) => !step.is_unloacked && isKnown(step)).map(idOf);
  return {
    hasAnimated:
      unlocked.length + locked.length > 0
        ? [...hasAnimated.filter((id) => !locked.some((other) => isSameId(id, other))), ...unlocked.map(idOf)]
        : hasAnimated,
    isCelebrating: unlocked.length > 0,
  };
};
