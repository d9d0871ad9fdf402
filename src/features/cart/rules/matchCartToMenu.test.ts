import type { AddToCartItem, CartItems } from '@/constants/records/cart';
import type { CachedMenu, MenuOffer } from '@/constants/records/menu';
import type { MenuItemView } from '@/constants/records/menuViews';
import { startCustomisation } from '@/features/customisation/rules/customisation';
import { customisedItem } from '@/features/customisation/rules/customisedItem';
import { category, dish, inMode, section, sizedDish, sizesOf, viewOf } from '@/features/menu/rules/menu.fixture';
import { addUnits } from './cartUnits';
import { cartKeyOf, formateNewItem } from './formateNewItem';
import { matchCartToMenu } from './matchCartToMenu';
import { unitPriceOf } from './unitPriceOf';

const extras = (price: number, stock = 1): CachedMenu => ({
  restaurant_addon_group: [{ id: 5, min_addons: 1, max_addons: 1 }],
  restaurant_addon_group_choices: [
    { id: 51, restaurant_addon_group_id: 5, choice_ordering_mode_details: inMode({ price, stock }) },
  ],
});

const pair = (secondary_category_id: number): MenuOffer => ({
  offer_type: 'coupled_offer',
  active: 1,
  ordering_modes: inMode(),
  coupled_categories: [{ primary_category_id: 7, secondary_category_id, module_name: 'items', module_id: 1 }],
});

const withExtras = { addon_groups: [{ id: 9, restaurant_addon_group_id: 5 }] };

const menu: CachedMenu = {
  ...extras(20),
  items: [dish(1), sizedDish(2), dish(3, {}, withExtras), dish(4)],
  item_variant_options: sizesOf(2, { price: 150 }, { price: 200 }),
  categories: [category(7, [1, 2, 3]), category(8, [4], { hidden_for_outlet: 1 })],
  sub_categories: [section(71, 7, [4])],
};

/** One unit, as the menu or the customisation sheet passes it to the cart. */
const itemOf = (found: MenuItemView, isMember: boolean): AddToCartItem =>
  found.variants.length > 0 || found.addon_groups.length > 0
    ? customisedItem(startCustomisation(found, 1), { isMember, languageId: 1 })
    : { ...found, price: unitPriceOf(found, 0, isMember) };

const cartFrom = (from: CachedMenu, ids: number[], { isMember = false, partner = 0 } = {}) => {
  const find = (id: number) => itemOf(viewOf(from).findDish(id)!, isMember);
  return ids.reduce<CartItems>((cart, id) => {
    const item = { ...find(id), ...(partner && { children: find(partner) }) };
    return addUnits(cart, { [cartKeyOf(id)]: formateNewItem({ item, userHasMembership: isMember }) }, { isMember });
  }, {});
};

const check = (cartItems: CartItems, now: CachedMenu, isMember = false) =>
  matchCartToMenu({ cartItems, findDish: viewOf(now).findDish, isMember });

test('dishes on the menu pass the cart check, even if they are in a section or a hidden category', () => {
  const cart = cartFrom(menu, [1, 1, 2, 3, 4]);
  const amounts = (items: CartItems) => Object.values(items).map(({ total_amount }) => total_amount);
  const checked = check(cart, menu);
  expect(checked.dropped).toEqual([]);
  expect(amounts(checked.cartItems)).toEqual([200, 150, 120, 100]);
  expect(amounts(cart)).toEqual(amounts(checked.cartItems));
  expect(check(checked.cartItems, { ...menu }).cartItems).toBe(checked.cartItems);
});

test.each<[string, CachedMenu, { [key: string]: number }, number[]]>([
  [
    'a new price',
    { items: [dish(1, { price: 90 }), ...menu.items!.slice(1)] },
    { ' 1': 180, ' 2': 150, ' 3': 120 },
    [],
  ],
  ['a sold-out dish', { items: [dish(1, { stock: 0 }), ...menu.items!.slice(1)] }, { ' 2': 150, ' 3': 120 }, [1]],
  [
    'a new price for a size',
    { item_variant_options: sizesOf(2, { price: 160 }) },
    { ' 1': 200, ' 2': 160, ' 3': 120 },
    [],
  ],
  ['a size that has sold out', { item_variant_options: sizesOf(2, { stock: 0 }, {}) }, { ' 1': 200, ' 3': 120 }, [2]],
  ['a new price for an add-on', extras(30), { ' 1': 200, ' 2': 150, ' 3': 130 }, []],
  ['a sold-out add-on', extras(20, 0), { ' 1': 200, ' 2': 150 }, [3]],
  [
    'a dish that no longer has add-ons',
    { items: [...menu.items!.slice(0, 2), dish(3)] },
    { ' 1': 200, ' 2': 150 },
    [3],
  ],
  [
    'a discount',
    { offers: [{ ...pair(8), offer_type: 'menu_discount', percentage: 10, allow_offer_clubbing: 1 }] },
    { ' 1': 180, ' 2': 135, ' 3': 110 },
    [],
  ],
])('the cart check notices %s', (_, change, amounts, dropped) => {
  const cart = cartFrom(menu, [1, 1, 2, 3]);
  const checked = check(cart, { ...menu, ...change });
  expect(
    Object.fromEntries(Object.entries(checked.cartItems).map(([key, entry]) => [key, entry.total_amount])),
  ).toEqual(amounts);
  expect(checked.dropped).toEqual(dropped.map((id) => cart[` ${id}`]));
});

test('a discount doesn’t lower the membership price', () => {
  const offers = [{ ...pair(8), offer_type: 'menu_discount', percentage: 10, allow_offer_clubbing: 1 }];
  const club = { ...menu, items: [dish(1, { membership_price: 80 })], offers };
  const cart = cartFrom(club, [1, 1], { isMember: true });
  expect(cart[' 1']?.total_amount).toBe(160);
  expect(check(cart, club, true).cartItems[' 1']).toMatchObject({
    total_amount: 160,
    discounted_price: 90,
    membership_price: 80,
  });
  expect(check(cart, club).cartItems[' 1']).toMatchObject({ total_amount: 180, membership_price: null });
});

test.each([
  ['stays in the cart while its offer lasts', {}, 1],
  ['is removed if its offer has ended', { offers: [] }, 0],
  ['is removed if the offer now names another category', { offers: [pair(31)] }, 0],
  ['is removed if its second dish is no longer on the menu', { items: [dish(1)] }, 0],
])('a pair %s', (_, change, count) => {
  const coupled = { items: [dish(1), dish(4)], categories: [category(7, [1]), category(30, [4])], offers: [pair(30)] };
  const cart = cartFrom(coupled, [1], { partner: 4 });
  expect(Object.keys(check(cart, { ...coupled, ...change }).cartItems)).toHaveLength(count);
});

test('a dish with a pair offer stays in the cart even without a second dish', () => {
  const cart = cartFrom(menu, [1]);
  expect(check(cart, { ...menu, offers: [pair(71)] }).dropped).toEqual([]);
});
