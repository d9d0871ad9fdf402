import { FREE_DELIVERY } from '@/constants/appConstants';
import { readNumber, toCents } from '@/constants/readNumber';
import type { ChargesAndAmount, ServerCart } from '@/constants/records/cart';
import type { OutletSettings } from '@/constants/records/outlet';

/** What members are spared never turns a charge into a gift. */
const afterDiscount = (charge: number, discount: number) => Math.max(0, charge - discount);

const taxesAndCharges = (bill: Required<ReturnType<typeof readBill>>, isDeliveryFree: boolean) => {
  const delivery = afterDiscount(bill.deliveryCharge, bill.membership_delivery_charge_discount);
  // The tax on a delivery stays where an offer makes it free, and goes where the club does.
  const deliveryTax = bill.deliveryChargeGstAmount > 0 && delivery !== 0 ? bill.deliveryChargeGstAmount : 0;
  return (
    toCents(bill.cgst) +
    toCents(bill.sgst) +
    afterDiscount(bill.packagingCharge, bill.membership_packaging_charge_discount) +
    (isDeliveryFree ? 0 : delivery) +
    deliveryTax +
    afterDiscount(bill.convenienceCharge, bill.membership_convenience_charge_discount)
  );
};

const readBill = (cart: Partial<ServerCart>, settings: OutletSettings) => ({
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

export interface CartBill {
  cart?: ServerCart | null;
  outletSettings?: OutletSettings | null;
}

/** The bill of a cart as its screen draws it. What the server doesn't name costs nothing. */
export const chargesOf = ({ cart, outletSettings }: CartBill): ChargesAndAmount => {
  const bill = readBill(cart ?? {}, outletSettings ?? {});
  const isDeliveryFree = Boolean(cart?.offers?.some(({ offer_type }) => offer_type === FREE_DELIVERY));
  return {
    ...bill,
    totalChargesToShow: taxesAndCharges(bill, isDeliveryFree),
    rewardsPoints: cart?.reward_points,
    cashback: cart?.cashback ?? {},
  };
};
