import { partition } from 'es-toolkit/array/partition';
import { DELIVERY_MODE } from '@/constants/appConstants';
import { readNumber, roundToCents } from '@/constants/readNumber';
import type { CartItemEntry, CartItems } from '@/constants/records/cart';
import type { ApplicableOffer, SuggestedOffer } from '@/constants/records/offer';
import type { OutletSettings } from '@/constants/records/outlet';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';

/** Takes the place of an offer id in the list of celebrated steps. */
const FREE_DELIVERY_STEP = 'free_delivery';

const includesId = (ids: (ServerId | null | undefined)[], id?: ServerId | null) =>
  ids.some((each) => isSameId(each, id));

export const coversCategory = ({ categories }: ApplicableOffer, categoryId?: ServerId | null) =>
  !categories?.length || includesId(categories, categoryId);

export const isInCategory = ({ itemCategory }: CartItemEntry, categoryId: ServerId | null) =>
  categoryId !== null && includesId([itemCategory?.category_id, itemCategory?.parent_id], categoryId);

const paidLines = (cartItems: CartItems) =>
  Object.values(cartItems).filter(({ promotional_quantity }) => !promotional_quantity);

/** Adds up the cart's dishes. Leaves out those with free units, and the second dish of each pair. */
const lineTotalOf = (cartItems: CartItems) =>
  paidLines(cartItems).reduce((sum, { total_amount }) => sum + readNumber(total_amount), 0);

/** Returns the unlocked steps and the next one. Later steps are hidden until all before them are unlocked. */
export const visibleSteps = (offers: SuggestedOffer[], categoryId: ServerId | null, cartItems: CartItems) => {
  if (paidLines(cartItems).length === 0) return [];
  const candidates = offers.filter((offer) => coversCategory(offer, categoryId));
  const firstLocked = candidates.findIndex(({ is_unloacked }) => !is_unloacked);
  return firstLocked < 0 ? candidates : candidates.slice(0, firstLocked + 1);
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
  const chargeAbove = settings?.delivery_charge_above_threshold;
  const isFreeAbove = chargeAbove != null && Number(chargeAbove) === 0;
  const isChargedBelow = readNumber(settings?.delivery_charge_below_threshold) > 0;
  if (mode !== DELIVERY_MODE || !isFreeAbove || !isChargedBelow) return undefined;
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

const itemCountOf = (step: ApplicableOffer, cartItems: CartItems) =>
  Object.values(cartItems)
    .filter(({ itemCategory }) => coversCategory(step, itemCategory?.category_id || itemCategory?.parent_id))
    .reduce((sum, { total_quantity }) => sum + total_quantity, 0);

/** Returns the current and the required value of a step's ring. Both are either a number of dishes or an amount. */
const progressOf = (step: ApplicableOffer, { cartItems, cartTotal }: Cart) => {
  const dishes = { current: itemCountOf(step, cartItems), required: step.minimum_required_item_count ?? 0 };
  const amount = { current: lineTotalOf(cartItems), required: step.min_cart_amount ?? 0 };
  // Steps for the whole menu use the amount on the cart bar.
  if (!dishes.required) return step.categories?.length ? amount : { ...amount, current: cartTotal };
  // If a step requires dishes and an amount, the ring shows the dishes, unless only the amount is missing.
  const isOnlyAmountMissing = dishes.current >= dishes.required && amount.current < amount.required;
  return isOnlyAmountMissing ? amount : dishes;
};

export const calculateCurrentValue = (step: ApplicableOffer, cart: Cart) => progressOf(step, cart).current;
export const calculateEndValue = (step: ApplicableOffer, cart: Cart) => progressOf(step, cart).required;

interface Celebrated {
  /** The ids of the steps that have been celebrated. */
  hasAnimated: ServerId[];
  /** Whether the guest has just removed a dish. If so, only free delivery is celebrated. */
  wasDecrement: boolean;
}

const celebrationIdOf = ({ offer_id }: ApplicableOffer) => offer_id ?? FREE_DELIVERY_STEP;

/**
 * Returns the updated list of celebrated steps, and whether to celebrate now. A step that is locked again can be
 * celebrated again later.
 */
export const celebrationOf = (steps: ApplicableOffer[], { hasAnimated, wasDecrement }: Celebrated) => {
  const [unlocked, locked] = partition(steps, ({ is_unloacked }) => Boolean(is_unloacked));
  const lockedIds = locked.map(celebrationIdOf);
  const newIds = unlocked
    .filter(({ offer_id }) => !wasDecrement || offer_id === undefined)
    .map(celebrationIdOf)
    .filter((id) => !includesId(hasAnimated, id));
  return {
    hasAnimated: [...hasAnimated.filter((id) => !includesId(lockedIds, id)), ...newIds],
    isCelebrating: newIds.length > 0,
  };
};
