import { DELIVERY_MODE, FREE_DELIVERY } from '@/constants/appConstants';
import type { Charges } from '@/constants/records/cart';
import type { OutletOffer } from '@/constants/records/offer';

export interface BillToBreakDown {
  charges: Charges;
  offers: Pick<OutletOffer, 'offer_type'>[];
  /** The ordering mode of the cart or order. */
  mode?: string | null;
  isMember: boolean;
}

/** A charge after the membership discount. */
export interface NetCharge {
  amount: number;
  /** The amount before the discount, if there is one. */
  struck?: number;
  /** Whether to show the club's logo next to the amount. */
  isClubPrice: boolean;
}

const afterMembershipDiscount = (full: number, discount: number, isMember: boolean): NetCharge => {
  const amount = Math.max(0, full - (isMember ? Math.max(0, discount) : 0));
  return { amount, ...(amount < full && { struck: full }), isClubPrice: isMember && discount !== 0 };
};

export const convenienceOf = ({ charges, isMember }: BillToBreakDown) =>
  afterMembershipDiscount(
    charges.convenienceCharge ?? 0,
    charges.membership_convenience_charge_discount ?? 0,
    isMember,
  );

export const packagingOf = ({ charges, isMember }: BillToBreakDown) =>
  afterMembershipDiscount(charges.packagingCharge ?? 0, charges.membership_packaging_charge_discount ?? 0, isMember);

const isFreeDelivery = ({ offers }: BillToBreakDown) => offers.some(({ offer_type }) => offer_type === FREE_DELIVERY);

const isAboveThreshold = ({ grossTotal = 0, deliveryChargeThreshold = 0 }: Charges) =>
  grossTotal > deliveryChargeThreshold;

/** The delivery charge without its tax, which has a row of its own. */
export const deliveryOf = (bill: BillToBreakDown): NetCharge | undefined => {
  const { charges, mode, isMember } = bill;
  const { deliveryChargeAboveThreshold: above = 0, deliveryChargeBelowThreshold: below = 0 } = charges;
  if (mode !== DELIVERY_MODE) return undefined;
  const tax = charges.gstApplicable ? (charges.deliveryChargeGstAmount ?? 0) : 0;
  const full = (isAboveThreshold(charges) ? above : below) - tax;
  if (full <= 0) return undefined;
  const net = afterMembershipDiscount(full, charges.membership_delivery_charge_discount ?? 0, isMember);
  return isFreeDelivery(bill) ? { ...net, amount: 0, struck: full } : net;
};

/** How the delivery charge depends on the order's amount. `undefined` if it doesn't, or if delivery is free. */
export const deliveryFees = (bill: BillToBreakDown) => {
  const {
    deliveryChargeThreshold: threshold = 0,
    deliveryChargeAboveThreshold: above = 0,
    deliveryChargeBelowThreshold: below = 0,
  } = bill.charges;
  if (!threshold || above === below || isFreeDelivery(bill)) return undefined;
  return { threshold, above, below, isDiscounted: isAboveThreshold(bill.charges) };
};

export const deliveryTaxOf = (bill: BillToBreakDown) => {
  const { charges, mode } = bill;
  const isShown =
    charges.gstApplicable &&
    mode === DELIVERY_MODE &&
    !isFreeDelivery(bill) &&
    charges.deliveryCharge &&
    !charges.membership_delivery_charge_discount;
  return isShown ? (charges.deliveryChargeGstAmount ?? 0) : 0;
};
