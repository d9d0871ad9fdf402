import type { MenuItemView } from '@/constants/records/menuViews';
import { homeItemPrices } from './homeItemPrices';

const item = (price: number, member: number | null, compare = 0) =>
  ({
    membership_price: member,
    orderingModeData: { price, compare_price: compare, membership_price: member },
  }) as unknown as MenuItemView;

const stranger = { isLoggedIn: false, isMember: false };
const member = { isLoggedIn: true, isMember: true };

test.each([
  ['others see the price and what members pay', item(199, 179), stranger, { priceToPay: 199, hintedPrice: 179 }],
  ['a member pays the member price', item(199, 179), member, { priceToPay: 179, struckPrice: 199, memberPrice: 179 }],
  ['a member price of 0 is none', item(199, 0), member, { priceToPay: 199 }],
  [
    'a member who is logged out sees no card',
    item(199, 179),
    { ...member, isLoggedIn: false },
    { priceToPay: 179, struckPrice: 199 },
  ],
  ['the earlier price is struck', item(199, null, 249), stranger, { priceToPay: 199, struckPrice: 249 }],
  ['small prices stay what they are', item(0.5, null), stranger, { priceToPay: 0.5 }],
])('%s', (_, dish, guest, expected) => {
  const prices = Object.entries(homeItemPrices(dish, guest)).filter(([, value]) => value !== undefined);
  expect(Object.fromEntries(prices)).toEqual(expected);
});
