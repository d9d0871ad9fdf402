import { roundToCents } from '../../src/constants/readNumber.ts';
import type { LatLong } from '../../src/constants/records/address.ts';
import type { ServerCart } from '../../src/constants/records/cart.ts';
import { amount, sum } from '../money.ts';
import { modeIds } from '../restaurant/outlets.ts';
import { kilometresBetween, pointOf } from '../restaurant/places.ts';
import { balanceOf } from '../rewards/points.ts';
import type { World } from '../worlds.ts';
import type { StoredCart } from './carts.ts';
import type { CartOffers } from './offersOn.ts';
import type { PricedLine } from './priceLines.ts';
import { allLines, usualPrice, worth } from './worth.ts';

export type CartCharges = Omit<ServerCart, 'cart_id' | 'token' | 'cart_items' | 'offers'>;

/** In percent. The outlets' delivery charges already include this tax. */
const deliveryGst = 18;

const dishTotals = (lines: PricedLine[], isMember: boolean) => {
  const pricePaid = (line: PricedLine) => (isMember && amount(line.membership_price)) || usualPrice(line);
  const gross = sum(lines.map((line) => worth(line, usualPrice(line))));
  const paid = lines.map((line) => worth(line, pricePaid(line)));
  return {
    gross,
    compared: sum(lines.map((line) => worth(line, Math.max(amount(line.compare_price), amount(line.price))))),
    memberDiscount: roundToCents(gross - sum(paid)),
    tax: lines.reduce((total, line, index) => total + ((paid[index] ?? 0) * line.gst_slab) / 100, 0),
  };
};

/** Kilometres from the outlet to the chosen address, or 0 if none is chosen. */
const distanceOf = ({ state }: World, cart: StoredCart) => {
  const outlet = state.outlets[cart.outlet_id]?.outlet_address;
  const address: LatLong | undefined = state.guest.addresses.find(
    ({ customer_address_id }) => customer_address_id === cart.customer_address_id,
  );
  if (!outlet || !address) return 0;
  return Number(kilometresBetween(pointOf(outlet), address).toFixed(2));
};

const deliveryOf = (world: World, cart: StoredCart, gross: number) => {
  const settings = world.state.outlets[cart.outlet_id]?.settings;
  const { longWay } = world.state.charges;
  const distance = distanceOf(world, cart);
  const isAbove = gross > amount(settings?.delivery_charge_threshold);
  const usual = amount(isAbove ? settings?.delivery_charge_above_threshold : settings?.delivery_charge_below_threshold);
  const extra = distance >= longWay.from ? longWay.charge : 0;
  const tax = settings?.gst_applicable ? roundToCents((usual * deliveryGst) / (100 + deliveryGst)) : 0;
  return { charge: roundToCents(usual - tax + extra), tax, extra, distance };
};

const noDelivery = { charge: 0, tax: 0, extra: 0, distance: 0 };

const cashbackOf = ({ state }: World, cart: StoredCart, toPay: number) => {
  const { enable_reward_points_functionality: isOffered, cashback_settings: settings } = state.restaurant;
  const current = state.guest.token && isOffered ? balanceOf(state, state.guest) : 0;
  const part = settings?.ordering_mode_wise_redeemption_percentage?.find(
    ({ restaurant_ordering_mode_id }) => Number(restaurant_ordering_mode_id) === cart.ordering_mode_id,
  );
  return {
    current_cashback: current,
    usable_customer_cashback: roundToCents(Math.min(current, (toPay * amount(part?.cashback_redeem_percentage)) / 100)),
    can_earn_cashback: isOffered ? roundToCents((toPay * amount(settings?.earning_percentage)) / 100) : 0,
  };
};

/** Calculates everything that a cart costs, and what the guest saves. */
export const priceCart = (world: World, cart: StoredCart, { offers, discount, freeLines }: CartOffers): CartCharges => {
  const { guest, charges } = world.state;
  const isMember = Boolean(guest.token && guest.isClubMember);
  const lines = allLines([...cart.cart_items, ...freeLines]);
  const { gross, compared, memberDiscount, tax } = dishTotals(lines, isMember);
  const toPay = Math.max(0, roundToCents(gross - memberDiscount - discount));
  // GST consists of two equal taxes, and each of them is rounded to cents.
  const gst = 2 * roundToCents((tax * (toPay / (gross - memberDiscount || 1))) / 2);

  const isDelivered = cart.ordering_mode_id === modeIds.delivery && lines.length > 0;
  const isPacked = (isDelivered || cart.ordering_mode_id === modeIds.takeaway) && lines.length > 0;
  const delivery = isDelivered ? deliveryOf(world, cart, gross) : noDelivery;
  const isFree = offers.some(({ offer_type }) => offer_type === 'free_delivery');
  // Charged once per order, at the highest rate of its dishes.
  const packaging = isPacked ? Math.max(...lines.map((line) => line.packaging_charge)) : 0;
  const convenience = isPacked ? charges.convenience : 0;

  const spared = (charge: number, part: number) => (isMember ? roundToCents(charge * part) : 0);
  const sparedDelivery = spared(delivery.charge, charges.sparedForMembers.delivery);
  const sparedPackaging = spared(packaging, charges.sparedForMembers.packaging);
  const sparedConvenience = spared(convenience, charges.sparedForMembers.convenience);
  const paidDelivery = roundToCents(delivery.charge - sparedDelivery);

  const cashback = cashbackOf(world, cart, toPay);
  return {
    net_total: sum([
      toPay,
      cart.use_reward_points ? -cashback.usable_customer_cashback : 0,
      gst,
      isFree ? 0 : paidDelivery,
      // Offers for free delivery don't cover its tax.
      paidDelivery > 0 ? delivery.tax : 0,
      packaging - sparedPackaging,
      convenience - sparedConvenience,
    ]),
    gross_total: gross,
    compare_price: compared,
    gst_amount: gst,
    delivery_charge: delivery.charge,
    delivery_charge_gst_amount: delivery.tax,
    extra_delivery_charge: delivery.extra,
    outlet_customer_address_distance: delivery.distance,
    packaging_charge: packaging,
    convenience_charge: convenience,
    discount_amount: discount,
    minimum_amount_to_pay_online: charges.minimumToPayOnline,
    membership_discount: memberDiscount,
    membership_delivery_charge_discount: sparedDelivery,
    membership_packaging_charge_discount: sparedPackaging,
    membership_convenience_charge_discount: sparedConvenience,
    reward_points: {
      can_earn_reward_points: { points: cashback.can_earn_cashback, value: cashback.can_earn_cashback },
    },
    cashback,
  };
};
