import type { CachedMenu } from '@/constants/records/menu';
import { startCustomisation } from '@/features/customisation/rules/customisation';
import { customisedItem } from '@/features/customisation/rules/customisedItem';
import { category, dish, inMode, sizedDish, sizesOf, viewOf } from '@/features/menu/rules/menu.fixture';
import { pricedItem } from '@/features/menu/rules/pricedItem';
import { grossOf } from '../../../../stand-in/carts/lineTotals';
import { priceLines } from '../../../../stand-in/carts/priceLines';
import { getCartTotalAmount } from './cartTotals';
import { cartKeyOf, formateNewItem } from './formateNewItem';

/** Contains a plain dish, and one with a size and an add-on for 20. */
const menuWith = (price: number, percentage: number): CachedMenu => ({
  categories: [category(7, [1, 2])],
  items: [dish(1, { price }), sizedDish(2)],
  item_variant_options: sizesOf(2, { price }).map((option) => ({
    ...option,
    addon_links: [{ id: 9, restaurant_addon_group_id: 5 }],
  })),
  restaurant_addon_group: [{ id: 5, min_addons: 1, max_addons: 1 }],
  restaurant_addon_group_choices: [
    { id: 51, restaurant_addon_group_id: 5, choice_ordering_mode_details: inMode({ price: 20 }) },
  ],
  offers: [{ offer_type: 'menu_discount', active: 1, allow_offer_clubbing: 1, percentage, ordering_modes: inMode() }],
});

// Before rounding, each price ends in half a cent. Whether that is rounded up or down can depend on the order of the
// calculation, because floating-point numbers are inexact.
test.each([
  [80.5, 15, 68.42, 88.42],
  [53.5, 15, 45.48, 65.48],
  [10.5, 15, 8.93, 28.93],
])(
  'a dish for ₹%s with %s%% off costs the same on the menu, in the cart and on the bill',
  (price, percentage, plain, withExtra) => {
    const menu = menuWith(price, percentage);
    const [dishAlone, dishWithExtra] = viewOf(menu).detailOf({ category_id: 7 }).categoryItems;
    const seen = [
      pricedItem(dishAlone!, false),
      customisedItem(startCustomisation(dishWithExtra!, 1), { isMember: false, languageId: 1 }),
    ].map((item) => {
      const cartItems = { [cartKeyOf(item.id)]: formateNewItem({ item: { ...item, title: '' } }) };
      const { lines } = priceLines({ menu, modeId: 1, languageId: 1 }, cartItems);
      return { card: item.amount ?? item.price, cart: getCartTotalAmount({ cartItems }), bill: grossOf(lines) };
    });
    expect(seen).toEqual([plain, withExtra].map((amount) => ({ card: amount, cart: amount, bill: amount })));
  },
);
