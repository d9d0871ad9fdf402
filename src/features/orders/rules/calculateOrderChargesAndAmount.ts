import { FREE_DELIVERY } from '@/constants/appConstants';
import { readNumber, roundToCents } from '@/constants/readNumber';
import type { OrderCart, OrderCharges, OrderRecord } from '@/constants/records/order';

const afterDiscount = (charge: unknown, discount: unknown) => Math.max(0, readNumber(charge) - readNumber(discount));

/** Unlike in a cart, the tax on the delivery is charged even if the guest's membership makes the delivery free. */
const taxesAndCharges = (cart: OrderCart) => {
  const isDeliveryFree = cart.offers?.some(({ offer_type }) => offer_type === FREE_DELIVERY);
  // The bill lists the tax in two equal halves, SGST and CGST, which are rounded separately.
  const halfOfTax = roundToCents(readNumber(cart.gst_amount) / 2);
  const tax = halfOfTax + halfOfTax + readNumber(cart.delivery_charge_gst_amount);
  const delivery = afterDiscount(cart.delivery_charge, cart.membership_delivery_charge_discount);
  const others =
    afterDiscount(cart.packaging_charge, cart.membership_packaging_charge_discount) +
    afterDiscount(cart.convenience_charge, cart.membership_convenience_charge_discount);
  return roundToCents(tax + others + (isDeliveryFree ? 0 : delivery));
};

/** Returns an order's offers, and its charges under the names that are also used for carts. */
export const calculateOrderChargesAndAmount = ({
  cart = {},
  outlet_settings: settings,
}: Pick<OrderRecord, 'cart' | 'outlet_settings'>): { charges: OrderCharges; offers: OrderCart['offers'] } => {
  const halfOfTax = readNumber(cart.gst_amount) / 2;
  return {
    charges: {
      netTotal: readNumber(cart.net_total),
      grossTotal: readNumber(cart.gross_total),
      sgst: halfOfTax,
      cgst: halfOfTax,
      deliveryCharge: readNumber(cart.delivery_charge),
      discountAmount: readNumber(cart.discount_amount),
      packagingCharge: readNumber(cart.packaging_charge),
      convenienceCharge: readNumber(cart.convenience_charge),
      deliveryChargeAboveThreshold: readNumber(settings?.delivery_charge_above_threshold),
      deliveryChargeBelowThreshold: readNumber(settings?.delivery_charge_below_threshold),
      deliveryChargeThreshold: readNumber(settings?.delivery_charge_threshold),
      totalChargesToShow: taxesAndCharges(cart),
      cartExtraDeliveryCharge: readNumber(cart.extra_delivery_charge),
      outletCustomerAddressDistance: readNumber(cart.outlet_customer_address_distance),
      deliveryChargeGstAmount: readNumber(cart.delivery_charge_gst_amount),
      gstApplicable: Number(settings?.gst_applicable ?? 0),
      rewardsPoints: readNumber(cart.reward_points),
      cashback: cart.cashback,
      membership_delivery_charge_discount: readNumber(cart.membership_delivery_charge_discount),
      membership_convenience_charge_discount: readNumber(cart.membership_convenience_charge_discount),
      membership_packaging_charge_discount: readNumber(cart.membership_packaging_charge_discount),
    },
    offers: cart.offers,
  };
};
