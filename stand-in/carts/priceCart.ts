import { readNumber, roundToCents } from '../../src/constants/readNumber.ts';
import type { LatLong } from '../../src/constants/records/address.ts';
import type { ServerCart } from '../../src/constants/records/cart.ts';
import type { Amount } from '../../src/constants/records/values.ts';
import { sum } from '../money.ts';
import { modeIds } from '../restaurant/outlets.ts';
import { kilometresBetween, pointOf } from '../restaurant/places.ts';
import { balanceOf } from '../rewards/points.ts';
import type { World } from '../worlds.ts';
import type { StoredCart } from './carts.ts';
import { allLines, lineTotal, usualPrice } from './lineTotals.ts';
import type { CartOffers } from './offersOn.ts';
import type { PricedLine } from './priceLines.ts';

export type CartCharges = Omit<ServerCart, 'cart_id' | 'token' | 'cart_items' | 'offers'>;

/** In percent. The outlets' delivery charges already include this tax. */
const deliveryGst = 18;

const dishTotals = (lines: PricedLine[], isMember: boolean) => {
  const pricePaid = (line: PricedLine) => (isMember && readNumber(line.membership_price)) || usualPrice(line);
  const gross = sum(lines.map((line) => lineTotal(line, usualPrice(line))));
  const paid = lines.map((line) => lineTotal(line, pricePaid(line)));
  return {
    gross,
    comparePrice: sum(
      lines.map((line) => lineTotal(line, Math.max(readNumber(line.compare_price), readNumber(line.price)))),
    ),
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
  const isAbove = gross > readNumber(settings?.delivery_charge_threshold);
  const usual = readNumber(
    isAbove ? settings?.delivery_charge_above_threshold : settings?.delivery_charge_below_threshold,
  );
  const extra = distance >= longWay.from ? longWay.charge : 0;
  const tax = settings?.gst_applicable ? roundToCents((usual * deliveryGst) / (100 + deliveryGst)) : 0;
  return { charge: roundToCents(usual - tax + extra), tax, extra, distance };
};

const noDelivery = { charge: 0, tax: 0, extra: 0, distance: 0 };

/** What is charged besides the dishes, before the members' discounts. Dine-in orders have none of these charges. */
const chargesOf = (world: World, cart: StoredCart, lines: PricedLine[], gross: number) => {
  const isDelivered = cart.ordering_mode_id === modeIds.delivery;
  const isPacked = isDelivered || cart.ordering_mode_id === modeIds.takeaway;
  if (!isPacked || lines.length === 0) return { delivery: noDelivery, packaging: 0, convenience: 0 };
  return {
    delivery: isDelivered ? deliveryOf(world, cart, gross) : noDelivery,
    // Charged once per order, at the highest rate of its dishes.
    packaging: Math.max(...lines.map((line) => line.packaging_charge)),
    convenience: world.state.charges.convenience,
  };
};

const cashbackOf = ({ state }: World, cart: StoredCart, dishTotal: number) => {
  const { enable_reward_points_functionality: isOffered, cashback_settings: settings } = state.restaurant;
  const current = state.guest.token && isOffered ? balanceOf(state, state.guest) : 0;
  const inMode = settings?.ordering_mode_wise_redeemption_percentage?.find(
    ({ restaurant_ordering_mode_id }) => Number(restaurant_ordering_mode_id) === cart.ordering_mode_id,
  );
  const share = (percentage: Amount | null | undefined) => (dishTotal * readNumber(percentage)) / 100;
  return {
    current_cashback: current,
    usable_customer_cashback: roundToCents(Math.min(current, share(inMode?.cashback_redeem_percentage))),
    can_earn_cashback: isOffered ? roundToCents(share(settings?.earning_percentage)) : 0,
  };
};

/** Calculates everything that a cart costs, and what the guest saves. */
export const priceCart = (world: World, cart: StoredCart, { offers, discount, freeLines }: CartOffers): CartCharges => {
  const { guest, charges } = world.state;
  const isMember = Boolean(guest.token && guest.isClubMember);
  const lines = allLines([...cart.cart_items, ...freeLines]);
  const { gross, comparePrice, memberDiscount, tax } = dishTotals(lines, isMember);
  const beforeOffers = gross - memberDiscount;
  const dishTotal = Math.max(0, roundToCents(beforeOffers - discount));
  // Offers reduce the tax in proportion. GST consists of two equal taxes, and each of them is rounded to cents.
  const gst = 2 * roundToCents((tax * (dishTotal / (beforeOffers || 1))) / 2);

  const { delivery, packaging, convenience } = chargesOf(world, cart, lines, gross);
  const memberSaving = (charge: number, share: number) => (isMember ? roundToCents(charge * share) : 0);
  const savedDelivery = memberSaving(delivery.charge, charges.savedByMembers.delivery);
  const savedPackaging = memberSaving(packaging, charges.savedByMembers.packaging);
  const savedConvenience = memberSaving(convenience, charges.savedByMembers.convenience);
  const paidDelivery = roundToCents(delivery.charge - savedDelivery);
  const isDeliveryFree = offers.some(({ offer_type }) => offer_type === 'free_delivery');

  const cashback = cashbackOf(world, cart, dishTotal);
  return {
    net_total: sum([
      dishTotal,
      cart.use_reward_points ? -cashback.usable_customer_cashback : 0,
      gst,
      isDeliveryFree ? 0 : paidDelivery,
      // Offers for free delivery don't cover its tax.
      paidDelivery > 0 ? delivery.tax : 0,
      packaging - savedPackaging,
      convenience - savedConvenience,
    ]),
    gross_total: gross,
    compare_price: comparePrice,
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
    membership_delivery_charge_discount: savedDelivery,
    membership_packaging_charge_discount: savedPackaging,
    membership_convenience_charge_discount: savedConvenience,
    reward_points: {
      can_earn_reward_points: { points: cashback.can_earn_cashback, value: cashback.can_earn_cashback },
    },
    cashback,
  };
};
