import type { MenuItemView } from '@/constants/records/menuViews';
import { homeItemPrices } from './homeItemPrices';

const item = (price: number, member: number | null, compare = 0) =>
  ({
    membership_price: member,
    orderingModeData: { price, compare_price: compare, membership_price: member },
  }) as unknown as MenuItemView;

const nonMember = { isLoggedIn: false, isMember: false };
const member = { isLoggedIn: true, isMember: true };

test.each([
  [
    'guests who are not members see what they would pay as members',
    item(199, 179),
    nonMember,
    { priceToPay: 199, priceIfMember: 179 },
  ],
  ['members pay the membership price', item(199, 179), member, { priceToPay: 179, struckPrice: 199, memberPrice: 179 }],
  ['a membership price of 0 is ignored', item(199, 0), member, { priceToPay: 199 }],
  [
    'the membership price is not highlighted after a logout',
    item(199, 179),
    { ...member, isLoggedIn: false },
    { priceToPay: 179, struckPrice: 199 },
  ],
  ['a higher compare price is struck through', item(199, null, 249), nonMember, { priceToPay: 199, struckPrice: 249 }],
  ['prices below 1 are not rounded', item(0.5, null), nonMember, { priceToPay: 0.5 }],
])('%s', (_, dish, guest, expected) => {
  const prices = Object.entries(homeItemPrices(dish, guest)).filter(([, value]) => value !== undefined);
  expect(Object.fromEntries(prices)).toEqual(expected);
});
