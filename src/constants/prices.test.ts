import { getPriceToLineThough, getPriceToPay, hasPriceToLineThough } from './prices';

const none = undefined;

test.each([
  // price, discounted, compare, membership, member, pays, struck through
  [100, 80, none, none, false, 80, 100],
  [100, none, 120, none, false, 100, 120],
  [100, 100, 100, none, false, 100, none],
  [100, 0, none, none, false, 100, none],
  ['120.50', none, none, none, false, 120.5, none],
  ['12 off', 80, none, none, false, 80, none],
  [100, 80, none, 90, false, 80, 100],
  [100, 80, none, 90, true, 90, 100],
  [100, 80, none, '100', true, 100, 100],
  [100, 80, 120, 100, true, 100, 120],
  [100, 80, none, 0, true, 80, 100],
  [none, 50, none, none, false, 50, none],
  [none, none, none, none, false, 0, none],
])(
  'price %p, discounted %p, compare %p, membership %p, is member %p: the guest pays %p (struck through: %p)',
  (price, discounted_price, compare_price, membership_price, userHasMembership, pays, struckThrough) => {
    const record = { price, discounted_price, compare_price, membership_price, userHasMembership };

    expect(getPriceToPay(record)).toBe(pays);
    expect(getPriceToLineThough(record)).toBe(struckThrough);
    expect(hasPriceToLineThough(record)).toBe(struckThrough !== undefined);
  },
);
