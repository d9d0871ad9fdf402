import { FREE_DELIVERY } from '@/constants/appConstants';
import { readNumber, roundToCents } from '@/constants/readNumber';
import type { ChargesAndAmount, ServerCart } from '@/constants/records/cart';
import type { OutletSettings } from '@/constants/records/outlet';

/** A discount can't make a charge negative. */
const afterDiscount = (charge: number, discount: number) => Math.max(0, charge - discount);

const readCharges = (cart: Partial<ServerCart>, settings: OutletSettings) => ({
  netTotal: readNumber(cart.net_total),
  grossTotal: readNumber(cart.gross_total),
  grossTotalComparePrice: readNumber(cart.compare_price),
  sgst: readNumber(cart.gst_amount) / 2,
  cgst: readNumber(cart.gst_amount) / 2,
  deliveryCharge: readNumber(cart.delivery_charge),
  discountAmount: readNumber(cart.discount_amount),
  packagingCharge: readNumber(cart.packaging_charge),
  convenienceCharge: readNumber(cart.convenience_charge),
  deliveryChargeAboveThreshold: readNumber(settings.delivery_charge_above_threshold),
  deliveryChargeBelowThreshold: readNumber(settings.delivery_charge_below_threshold),
  deliveryChargeThreshold: readNumber(settings.delivery_charge_threshold),
  cartExtraDeliveryCharge: readNumber(cart.extra_delivery_charge),
  deliveryChargeGstAmount: readNumber(cart.delivery_charge_gst_amount),
  outletCustomerAddressDistance: readNumber(cart.outlet_customer_address_distance),
  gstApplicable: Number(settings.gst_applicable ?? 0),
  MinimumAmountToPayOnline: readNumber(cart.minimum_amount_to_pay_online),
  membership_discount: readNumber(cart.membership_discount),
  membership_convenience_charge_discount: readNumber(cart.membership_convenience_charge_discount),
  membership_delivery_charge_discount: readNumber(cart.membership_delivery_charge_discount),
  membership_packaging_charge_discount: readNumber(cart.membership_packaging_charge_discount),
});

const taxesAndCharges = (charges: ReturnType<typeof readCharges>, isDeliveryFree: boolean) => {
  const delivery = afterDiscount(charges.deliveryCharge, charges.membership_delivery_charge_discount);
  // Guests still pay the tax if an offer makes the delivery free, but not if their membership does.
  const deliveryTax = charges.deliveryChargeGstAmount > 0 && delivery !== 0 ? charges.deliveryChargeGstAmount : 0;
  return (
    roundToCents(charges.cgst) +
    roundToCents(charges.sgst) +
    afterDiscount(charges.packagingCharge, charges.membership_packaging_charge_discount) +
    (isDeliveryFree ? 0 : delivery) +
    deliveryTax +
    afterDiscount(charges.convenienceCharge, charges.membership_convenience_charge_discount)
  );
};

export interface ChargesSource {
  cart?: ServerCart | null;
  outletSettings?: OutletSettings | null;
}

/** The charges as the cart screen shows them. Amounts that the server leaves out count as 0. */
export const chargesOf = ({ cart, outletSettings }: ChargesSource): ChargesAndAmount => {
  const charges = readCharges(cart ?? {}, outletSettings ?? {});
  const isDeliveryFree = Boolean(cart?.offers?.some(({ offer_type }) => offer_type === FREE_DELIVERY));
  return {
    ...charges,
    totalChargesToShow: taxesAndCharges(charges, isDeliveryFree),
    rewardsPoints: cart?.reward_points,
    cashback: cart?.cashback ?? {},
  };
};
