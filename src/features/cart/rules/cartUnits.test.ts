import type { AddToCartItem, CartItemCustomization, CartItems } from '@/constants/records/cart';
import type { CartLinePath } from '@/store/slices/modals/itemModals';
import { getCartTotalAmount, getTotalCartItemsCount } from './cartTotals';
import { addUnits, removeUnits } from './cartUnits';
import { identityOf } from './checkIsCustomizationExits';
import { cartKeyOf, formateNewItem } from './formateNewItem';
import { lineKeyOf } from './lineKeyOf';
import { unitsOf } from './unitsOf';

const dish = (id: number, more: Partial<AddToCartItem> = {}): AddToCartItem => ({
  id,
  title: `Dish ${id}`,
  price: 100,
  ...more,
});

const choice = (choice_id: number, name = `Choice ${choice_id}`) => ({
  choice_id,
  name,
  group_name: 'Extras',
  choicePrice: 20,
});

const customised = (id: number, customizations: CartItemCustomization, amount = 120) =>
  dish(id, { customizations, amount });

const add = (cart: CartItems, item: AddToCartItem, insertAt?: number) =>
  addUnits(cart, { [cartKeyOf(item.id)]: formateNewItem({ item }) }, { insertAt });

const cartOf = (...items: AddToCartItem[]) => items.reduce((cart, item) => add(cart, item), {} as CartItems);

describe('adding units', () => {
  test('puts a new dish at the end unless a position is given', () => {
    const cart = cartOf(dish(10), dish(9), dish(10));
    expect(Object.keys(cart)).toEqual([' 10', ' 9']);
    expect(Object.keys(add(cart, dish(7), 0))).toEqual([' 7', ' 10', ' 9']);
    expect(Object.keys(add(cart, dish(7), 5))).toEqual([' 10', ' 9', ' 7']);
  });

  test.each([
    [
      'combines units whose choices were tapped in a different order',
      { 5: [choice(1), choice(2)] },
      { 5: [choice(2), choice(1)] },
      1,
    ],
    ['separates units with different choices', { 5: [choice(1)] }, { 5: [choice(2)] }, 2],
    ['separates units with the same choice in two languages', { 5: [choice(1)] }, { 5: [choice(1, 'पनीर')] }, 2],
    [
      'separates units with an empty add-on group from units without that group',
      { 5: [choice(1)], 6: [] },
      { 5: [choice(1)] },
      2,
    ],
    [
      'separates units whose choice has a string id from those with a numeric id',
      { 5: [choice(1)] },
      { 5: [{ ...choice(1), choice_id: '1' }] },
      2,
    ],
    [
      'combines units with equal choices at different prices',
      { 5: [choice(1)] },
      { 5: [{ ...choice(1), choicePrice: 50 }] },
      1,
    ],
  ])('%s', (_, one, other, count) => {
    const entry = cartOf(customised(1, one), customised(1, other))[' 1'];
    expect(entry?.customizations).toHaveLength(count);
    expect(entry).toMatchObject({
      quantity: 0,
      total_quantity: 2,
      total_amount: 240,
      lastCustomizationIndex: count - 1,
    });
  });

  test('uses the price without add-ons for a plain unit next to a customised one', () => {
    const entry = cartOf(customised(1, { 5: [choice(1)] }), dish(1))[' 1'];
    expect(entry).toMatchObject({ quantity: 1, total_quantity: 2, total_amount: 220 });
  });

  test('uses the membership price for members', () => {
    const prices = { price: 200, discounted_price: 180, membership_price: 150 };
    const unit = { ' 1': formateNewItem({ item: dish(1, prices), userHasMembership: true }) };
    expect(addUnits(unit, unit, { isMember: true })[' 1']?.total_amount).toBe(300);
    expect(addUnits(unit, unit)[' 1']?.total_amount).toBe(360);
  });
});

describe('removing units', () => {
  const [mild, hot, fiery] = [1, 2, 3].map((id) => customised(1, { 5: [choice(id)] })) as [
    AddToCartItem,
    AddToCartItem,
    AddToCartItem,
  ];

  test.each<[string, AddToCartItem[], Partial<CartLinePath>, object | undefined]>([
    ['leaves nothing after the last unit', [dish(1)], {}, undefined],
    ['leaves one of two plain units', [dish(1), dish(1)], {}, { quantity: 1, total_amount: 100 }],
    [
      'leaves the customised unit if the plain one is removed',
      [dish(1), mild],
      {},
      { quantity: 0, total_quantity: 1, total_amount: 120 },
    ],
    [
      'leaves one of two equal customised units',
      [mild, hot, mild],
      { customizationIndex: 0 },
      { total_quantity: 2, lastCustomizationIndex: 0 },
    ],
    [
      'leaves the customisations before and after the removed one',
      [mild, hot, fiery, mild],
      { customizationIndex: 1 },
      { total_quantity: 3, lastCustomizationIndex: 1 },
    ],
    [
      'leaves the plain units if the last customised one is removed',
      [dish(1), dish(1), mild],
      { customizationIndex: 0 },
      { quantity: 2, total_amount: 200 },
    ],
    [
      'leaves the plain units if the customised one has already been removed',
      [dish(1), dish(1)],
      { customizationIndex: -1 },
      { quantity: 2, total_amount: 200 },
    ],
  ])('%s', (_, items, part, left) => {
    const entry = removeUnits(cartOf(...items), { itemId: ' 1', ...part })[' 1'];
    if (left) expect(entry).toMatchObject(left);
    else expect(entry).toBeUndefined();
  });

  test('leaves no empty list of customisations', () => {
    const entry = removeUnits(cartOf(dish(1), mild), { itemId: ' 1', customizationIndex: 0 })[' 1'];
    expect(entry).not.toHaveProperty('customizations');
    expect(entry).not.toHaveProperty('lastCustomizationIndex');
  });

  test('also removes the dishes that are paired with them', () => {
    const pair = dish(1, { children: dish(2) });
    const cart = cartOf(pair, pair);
    const one = removeUnits(cart, { itemId: ' 1', childId: ' 2' });
    expect(one[' 1']).toMatchObject({ quantity: 1, children: { ' 2': { quantity: 1 } } });
    expect(removeUnits(one, { itemId: ' 1', childId: ' 2' })).toEqual({});
  });

  test('leaves no empty list of paired dishes', () => {
    const cart = cartOf(mild, { ...mild, children: dish(2) });
    const left = removeUnits(cart, { itemId: ' 1', customizationIndex: 0, childId: ' 2' });
    expect(left[' 1']?.total_quantity).toBe(1);
    expect(left[' 1']?.customizations?.[0]).not.toHaveProperty('children');
  });

  test('keeps free units', () => {
    const cart: CartItems = { ' 1': { ...formateNewItem({ item: dish(1) }), promotional_quantity: 1 } };
    const left = removeUnits(cart, { itemId: ' 1' });
    expect(left[' 1']).toMatchObject({ quantity: 0, total_quantity: 0, total_amount: 100, promotional_quantity: 1 });
    expect(getCartTotalAmount({ cartItems: left })).toBe(0);
  });
});

test('the key of a cart line identifies its dish, its paired dish and their customisations', () => {
  expect(lineKeyOf({ itemId: ' 12', customizationIndex: 1, childId: ' 34', childCustomizationIndex: 0 })).toBe(
    ' 121 340',
  );
  expect(lineKeyOf({ itemId: ' 12' })).toBe(' 12');
});

/** One unit that the guest has chosen. */
interface Wish {
  id: number;
  extra: number;
  partner?: { id: number; extra: number };
}

const prices = { dish: (id: number) => 100 + id * 0.35, extra: (id: number) => id * 20.1 };
const choicesOf = (extra: number): CartItemCustomization => ({
  5: [{ ...choice(extra), choicePrice: prices.extra(extra) }],
});

const itemFor = ({ id, extra, partner }: Wish): AddToCartItem => ({
  ...dish(id, { price: prices.dish(id) }),
  ...(extra > 0 && { customizations: choicesOf(extra), amount: prices.dish(id) + prices.extra(extra) }),
  ...(partner && { children: itemFor(partner) }),
});

const thingOf = ({ id, extra, partner }: Wish): string =>
  `${cartKeyOf(id)}${extra > 0 ? ` ${identityOf(choicesOf(extra))}` : ''}${partner ? ` +${thingOf(partner)}` : ''}`;

const countOf = (wishes: Wish[]) =>
  wishes.reduce<{ [thing: string]: number }>(
    (counts, wish) => ({ ...counts, [thingOf(wish)]: (counts[thingOf(wish)] ?? 0) + 1 }),
    {},
  );

const priceOf = ({ id, extra, partner }: Wish): number =>
  Math.round((prices.dish(id) + prices.extra(extra)) * 100) / 100 + (partner ? priceOf(partner) : 0);

const customizationIndexOf = (cart: CartItems | undefined, { id, extra }: Wish) => {
  const index = cart?.[cartKeyOf(id)]?.customizations?.findIndex(
    (one) => extra > 0 && identityOf(one) === identityOf(choicesOf(extra)),
  );
  return index === -1 ? undefined : index;
};

const partFor = (cart: CartItems, wish: Wish): CartLinePath => {
  const entry = cart[cartKeyOf(wish.id)];
  const customizationIndex = customizationIndexOf(cart, wish);
  const partners =
    customizationIndex === undefined ? entry?.children : entry?.customizations?.[customizationIndex]?.children;
  return {
    itemId: cartKeyOf(wish.id),
    customizationIndex,
    childId: wish.partner && cartKeyOf(wish.partner.id),
    childCustomizationIndex: wish.partner && customizationIndexOf(partners, wish.partner),
  };
};

/** Returns the same numbers on every run. */
const randomFrom = (seed: number) => (below: number) => {
  seed = (seed * 1103515245 + 12345) % 2147483648;
  return Math.floor((seed / 2147483648) * below);
};

test.each([1, 2, 3, 4, 5, 6, 7, 8])(
  'after random edits, the cart contains exactly what the guest chose (seed %i)',
  (seed) => {
    const random = randomFrom(seed);
    const wishes: Wish[] = [];
    let cart: CartItems = {};
    for (let step = 0; step < 300; step++) {
      if (wishes.length > 0 && random(5) < 2) {
        const [wish] = wishes.splice(random(wishes.length), 1);
        if (wish) cart = removeUnits(cart, partFor(cart, wish));
      } else {
        const partner = random(3) === 0 ? { id: 10 + random(2), extra: random(3) } : undefined;
        const wish = { id: random(4), extra: random(3), partner };
        wishes.push(wish);
        cart = add(cart, itemFor(wish), random(4) === 0 ? random(6) : undefined);
      }
      expect(unitsOf(cart)).toEqual(countOf(wishes));
      expect(getTotalCartItemsCount({ cartItems: cart })).toBe(
        wishes.length + wishes.filter(({ partner }) => partner).length,
      );
      expect(getCartTotalAmount({ cartItems: cart })).toBeCloseTo(
        wishes.reduce((sum, wish) => sum + priceOf(wish), 0),
        1,
      );
    }
  },
);
