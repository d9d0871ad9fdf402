import type { OutletOffer } from '@/constants/records/offer';
import { canAddOffer, describeOffers, discountAnnouncement } from './cartOffers';

const offer = (
  offer_id: number,
  offer_type: string,
  offer_discount_amount: string | number,
  more = {},
): OutletOffer => ({
  offer_id,
  offer_type,
  offer_discount_amount,
  coupon_code: `CODE${offer_id}`,
  ...more,
});
const flat = offer(1, 'flat_discount', '49.50');
const gift = offer(2, 'free_items', 120);
const menu = offer(3, 'menu_discount', 30);
const delivery = offer(4, 'free_delivery', 0);

it.each([
  ['no offers', 0, 0, []],
  ['a discount and a free dish', 49.5, 120, [flat, gift]],
  ['a menu discount', 30, 0, [menu]],
  ['free delivery', 0, 0, [delivery]],
  ['an offer with an invalid amount', 0, 0, [offer(5, 'buy_x_get_y', 'soon')]],
])('a cart with %s saves %d through discounts and %d through free dishes', (_, discount, free, offers) => {
  const { discounts, gifts } = describeOffers(offers);
  expect([discounts.amount, gifts.amount]).toEqual([discount, free]);
});

it.each([
  ['not allowed in a cart without offers', [], false],
  [
    'allowed if all offers allow it',
    [offer(1, '', 0, { allow_offer_clubbing: 1 }), offer(2, '', 0, { allow_offer_clubbing: true })],
    true,
  ],
  [
    'not allowed if one of the offers doesn’t allow it',
    [offer(1, '', 0, { allow_offer_clubbing: 1 }), offer(2, '', 0, { allow_offer_clubbing: 0 })],
    false,
  ],
])('combining offers is %s', (_, offers, expected) => {
  expect(describeOffers(offers).isClubbingAllowed).toBe(expected);
});

it.each([
  ['all new offers together', [flat, gift], {}, { 1: true, 2: true }, { amount: 169.5, offerCode: 'CODE1, CODE2' }],
  ['only the new offers', [flat, gift], { 1: true }, { 1: true, 2: true }, { amount: 120, offerCode: 'CODE2' }],
  ['free delivery without an amount', [delivery], {}, { 4: true }, { amount: 0, offerCode: 'CODE4' }],
  ['an offer only once', [flat], { 1: true, 2: true }, { 1: true }, undefined],
  ['no menu discounts', [menu], { 1: true }, { 1: true }, undefined],
] as const)('the cart announces %s', (_, offers, before, announced, popUp) => {
  expect(discountAnnouncement([...offers], before)).toEqual({ announced, ...(popUp && { popUp }) });
});

const canAddTo = (offers: OutletOffer[], more: object) =>
  canAddOffer({
    cartOffers: offers,
    isOfferClubbingAllowed: false,
    isIncudesPromoConsolidationOffer: false,
    isCashbackUsed: false,
    isCashbackCombinable: false,
    ...more,
  });
it.each([
  ['can be added to a cart without offers', [], {}, true],
  ['cannot be added to a cart with cashback', [], { isCashbackUsed: true }, false],
  [
    'can be added to a cart with cashback that can be combined with offers',
    [],
    { isCashbackUsed: true, isCashbackCombinable: true },
    true,
  ],
  ['cannot be added to a cart with an offer that allows no others', [flat], { isCashbackCombinable: true }, false],
  ['can be added to a cart with an offer that allows others', [flat], { isOfferClubbingAllowed: true }, true],
  [
    'cannot be added to a cart with cashback and an offer that only allows other offers',
    [flat],
    { isOfferClubbingAllowed: true, isCashbackUsed: true },
    false,
  ],
  [
    'can be added to a cart with cashback and an offer that allows both',
    [flat],
    { isOfferClubbingAllowed: true, isCashbackUsed: true, isIncudesPromoConsolidationOffer: true },
    true,
  ],
])('an offer %s', (_, offers, more, expected) => {
  expect(canAddTo(offers, more)).toBe(expected);
});
