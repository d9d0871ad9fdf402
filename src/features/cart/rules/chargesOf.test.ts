import type { ServerCart } from '@/constants/records/cart';
import { chargesOf } from './chargesOf';

const cart = (amounts: Partial<ServerCart>): ServerCart => ({ cart_id: 1, token: 'one', ...amounts });
const offers = [{ offer_id: 1, offer_type: 'free_delivery' }];
const delivery = { delivery_charge: 40, delivery_charge_gst_amount: 7.2 };

test.each([
  ['an empty response', 0, {}],
  ['a tax whose halves are rounded separately', 10.02, { gst_amount: 10.013 }],
  ['amounts as strings, one of them empty', 12.5, { packaging_charge: '12.50', convenience_charge: '' }],
  ['a taxed delivery', 47.2, delivery],
  ['a membership discount on the delivery', 37.2, { ...delivery, membership_delivery_charge_discount: 10 }],
  ['a delivery that is free for members', 0, { ...delivery, membership_delivery_charge_discount: 60 }],
  ['a delivery that is free through an offer, except for its tax', 7.2, { ...delivery, offers }],
  ['a discount that is higher than the charge', 0, { packaging_charge: 10, membership_packaging_charge_discount: 15 }],
])('with %s, the taxes and charges add up to %d', (_, total, amounts) => {
  expect(chargesOf({ cart: cart(amounts) }).totalChargesToShow).toBeCloseTo(total, 10);
});

test('amounts that the server leaves out count as 0', () => {
  const charges = chargesOf({
    cart: cart({ net_total: '512.5', gross_total: 480, gst_amount: 10.013 }),
    outletSettings: { delivery_charge_threshold: '300', gst_applicable: 1 },
  });
  expect(charges).toMatchObject({
    netTotal: 512.5,
    grossTotal: 480,
    cgst: 5.0065,
    deliveryChargeThreshold: 300,
    deliveryChargeAboveThreshold: 0,
    gstApplicable: 1,
    cashback: {},
  });
  expect(chargesOf({})).toMatchObject({ netTotal: 0, totalChargesToShow: 0, gstApplicable: 0, cashback: {} });
});
