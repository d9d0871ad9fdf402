import type { CartItemEntry } from '@/constants/records/cart';
import { analytics } from '@/platform/analytics';
import { social } from '@/platform/social';
import {
  logAddCartItemEvent,
  logPaymentInitiatedEvent,
  logPurchaseEvent,
  logRemoveCartItemEvent,
} from './analyticsEvents';

const sent = jest.spyOn(analytics, 'logEvent').mockResolvedValue();
const sentToSocial = jest.spyOn(social, 'logEvent').mockImplementation();
beforeEach(() => jest.clearAllMocks());

const soup: CartItemEntry = {
  title: 'Suppe',
  translation: { 1: { title: 'Soup' }, 2: { title: 'Suppe' } },
  price: 100,
  membership_price: 80,
  quantity: 2,
  total_quantity: 3,
  total_amount: 330,
  customizations: [{ addon_information: { quantity: 1, total_price_with_addon: 130, total_amount: 130 } }],
};
const cart = { cartItems: { ' 7': soup, ' 8': { ...soup, quantity: 0, customizations: [] } }, cartUUID: null };
const setting = { currencyCode: 'INR', eventLanguageId: 1 };

test.each([
  ['non-members', 100, false],
  ['members', 80, true],
])(
  'for %s, the checkout event lists a dish with the price %i, and its customised version separately',
  async (_, price, userHasMembership) => {
    await logPaymentInitiatedEvent({ ...cart, ...setting, userHasMembership });
    const row = { item_id: ' 7', item_name: 'Soup', discount: 0, item_category: 'item_category' };
    expect(sent).toHaveBeenCalledWith(
      'begin_checkout',
      expect.objectContaining({
        items: [
          { ...row, value: price },
          { ...row, value: 130 },
        ],
        amount: 660,
        totalCartItems: 6,
      }),
    );
  },
);

test('adding or removing a dish reports the new cart total', async () => {
  const change = { item: { id: 9, price: 50 }, cartState: cart, ...setting };
  await logAddCartItemEvent(change);
  await logRemoveCartItemEvent(change);
  expect(sent.mock.calls.map(([name, params]) => [name, params?.amount])).toEqual([
    ['add_to_cart', 710],
    ['remove_from_cart', 610],
  ]);
});

test('an order without dishes is not reported to analytics', async () => {
  await logPurchaseEvent({ order_id: 1, ...setting });
  expect([sent, sentToSocial].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
});
