import type { OutletOffer } from '@/constants/records/offer';
import { describeOffers, hasRoomForOffer, newsOf } from './cartOffers';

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
  ['none', [], 0, 0],
  ['a discount and a gift', [flat, gift], 49.5, 120],
  ['lower prices on the menu', [menu], 30, 0],
  ['free delivery', [delivery], 0, 0],
  ['an amount that is none', [offer(5, 'buy_x_get_y', 'soon')], 0, 0],
])('sums of the bill: %s', (_, offers, discount, free) => {
  const { discounts, gifts } = describeOffers(offers);
  expect([discounts.amount, gifts.amount]).toEqual([discount, free]);
});

it.each([
  ['no offers', [], false],
  [
    'offers that all allow it',
    [offer(1, '', 0, { allow_offer_clubbing: 1 }), offer(2, '', 0, { allow_offer_clubbing: true })],
    true,
  ],
  [
    'one that stands alone',
    [offer(1, '', 0, { allow_offer_clubbing: 1 }), offer(2, '', 0, { allow_offer_clubbing: 0 })],
    false,
  ],
])('more offers may join: %s', (_, offers, expected) => {
  expect(describeOffers(offers).isClubbingAllowed).toBe(expected);
});

it.each([
  ['new offers, together', [flat, gift], {}, { 1: true, 2: true }, { amount: 169.5, offerCode: 'CODE1, CODE2' }],
  ['only what is new', [flat, gift], { 1: true }, { 1: true, 2: true }, { amount: 120, offerCode: 'CODE2' }],
  ['free delivery, without an amount', [delivery], {}, { 4: true }, { amount: 0, offerCode: 'CODE4' }],
  ['nothing twice', [flat], { 1: true, 2: true }, { 1: true }, undefined],
  ['no prices of the menu', [menu], { 1: true }, { 1: true }, undefined],
] as const)('announces %s', (_, offers, before, announced, popUp) => {
  expect(newsOf([...offers], before)).toEqual({ announced, ...(popUp && { popUp }) });
});

const room = (offers: OutletOffer[], more: object) =>
  hasRoomForOffer({
    cartOffers: offers,
    isOfferClubbingAllowed: false,
    isIncudesPromoConsolidationOffer: false,
    isCashbackUsed: false,
    isCashbackCombinable: false,
    ...more,
  });
it.each([
  ['an empty list', [], {}, true],
  ['cashback', [], { isCashbackUsed: true }, false],
  ['cashback that stands beside offers', [], { isCashbackUsed: true, isCashbackCombinable: true }, true],
  ['an offer that stands alone', [flat], { isCashbackCombinable: true }, false],
  ['offers that allow more', [flat], { isOfferClubbingAllowed: true }, true],
  ['such offers and cashback', [flat], { isOfferClubbingAllowed: true, isCashbackUsed: true }, false],
  [
    'offers that allow cashback as well',
    [flat],
    { isOfferClubbingAllowed: true, isCashbackUsed: true, isIncudesPromoConsolidationOffer: true },
    true,
  ],
])('room for one more beside %s', (_, offers, more, expected) => {
  expect(room(offers, more)).toBe(expected);
});
