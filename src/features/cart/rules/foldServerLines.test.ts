import type { AddToCartItem, CartItemEntry, CartItems, ServerCartItem } from '@/constants/records/cart';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { chooseVariant, startCustomisation } from '@/features/customisation/rules/customisation';
import { customisedItem } from '@/features/customisation/rules/customisedItem';
import { lastCustomisation } from '@/features/customisation/rules/lastCustomisation';
import { cartItemOf, pricedItem } from '@/features/menu/rules/pricedItem';
import { menuViewFor } from '@/features/menu/rules/menuViewFor';
import { menuOf } from '../../../../stand-in/restaurant/menu/menu';
import { priceLines } from '../../../../stand-in/carts/priceLines';
import { getCartTotalAmount } from './cartTotals';
import { addUnits } from './cartUnits';
import { foldServerLines } from './foldServerLines';
import { cartKeyOf, formateNewItem } from './formateNewItem';
import { unitsOf } from './unitsOf';

const menu = menuOf(1, [1]);
const tab = { orderingModeId: 1, timeslots: [] } as unknown as OrderingModeTab;
const view = menuViewFor({ menu, tab, languageId: 1, isBestSellingFirst: false, now: new Date('2027-03-05T13:00') });

const dish = (id: number) => {
  const found = view.findDish(id);
  if (!found) throw new Error(`The demo menu has no dish ${id}`);
  return found;
};
const usual = (id: number) => customisedItem(startCustomisation(dish(id), 1), { isMember: false, languageId: 1 });
const unit = (id: number, partner?: number): CartItems => {
  const item = cartItemOf(dish(id).variants.length ? usual(id) : pricedItem(dish(id), false), 1);
  const children = partner === undefined ? undefined : cartItemOf(pricedItem(dish(partner), false), 1);
  return { [cartKeyOf(id)]: formateNewItem({ item: { ...item, children } }) };
};
const cartOf = (...units: CartItems[]) => units.reduce((cart, one) => addUnits(cart, one), {});

const served = (cart: CartItems): ServerCartItem[] => priceLines({ menu, modeId: 1, languageId: 1 }, cart).lines;
const fold = (lines: ServerCartItem[], cartItems: CartItems) =>
  foldServerLines({ lines, cartItems, findDish: view.findDish, isMember: false });

/** Puts every unit on a line of its own, together with the dish that is paired with it. */
const split = (lines: ServerCartItem[]) =>
  lines.flatMap((line) => {
    const partners = (line.children ?? []).flatMap((child) =>
      Array.from({ length: child.quantity }, () => ({ ...child, quantity: 1 })),
    );
    return Array.from({ length: line.quantity }, (_, index) => {
      const partner = partners[index];
      return { ...line, quantity: 1, children: partner ? [partner] : undefined };
    });
  });

const cart = cartOf(
  ...[unit(1107), unit(1107), unit(1107, 1902), unit(1107, 1902)],
  ...[unit(1106), unit(1106), unit(1102), unit(2003)],
);

test.each([
  ['unchanged', served(cart)],
  ['split into single units', split(served(cart))],
  ['split into single units and in reverse order', split(served(cart)).reverse()],
  ['with quantities as strings', split(served(cart)).map((line) => ({ ...line, quantity: '1' as never }))],
])('the cart stays the same if the server returns its lines %s', (_, lines) => {
  const { cartItems, unknown } = fold(lines, cart);
  expect(unknown).toEqual([]);
  expect(unitsOf(cartItems)).toEqual(unitsOf(cart));
  expect(getCartTotalAmount({ cartItems })).toBe(getCartTotalAmount({ cartItems: cart }));
});

/** Returns one unit of the dish in each of its sizes. */
const sizesOf = (id: number) => {
  const start = startCustomisation(dish(id), 1);
  return (start.selectedVariantGroup?.options ?? []).map((size) =>
    cartItemOf(customisedItem(chooseVariant(start, size, 1), { isMember: false, languageId: 1 }), 1),
  );
};
const entryOf = (item: AddToCartItem) => ({ [cartKeyOf(item.id)]: formateNewItem({ item }) });
const titlesOf = (entry: CartItemEntry | undefined) =>
  entry?.customizations?.map(({ variant_information }) => variant_information?.title);

test('the sizes of a dish keep their order in the cart if the server uses another order and language', () => {
  const bagel = cartItemOf(pricedItem(dish(1107), false), 1);
  const sizes = sizesOf(1106);
  const held = cartOf(...sizes.map(entryOf), ...sizes.map((children) => entryOf({ ...bagel, children })));
  const inHindi = (line: ServerCartItem): ServerCartItem => ({
    ...line,
    children: line.children?.map(inHindi).reverse(),
    variant_option_information: line.variant_option_information && {
      ...line.variant_option_information,
      title: `${line.variant_option_information.title} (हिन्दी)`,
    },
  });
  const { cartItems } = fold(split(served(held)).map(inHindi).reverse(), held);
  const expected = titlesOf(held[' 1106'])?.map((title) => `${title} (हिन्दी)`);
  expect(expected).toHaveLength(2);
  expect(titlesOf(cartItems[' 1106'])).toEqual(expected);
  expect(titlesOf(cartItems[' 1107']?.children?.[' 1106'])).toEqual(expected);
});

test('the latest customisation stays the same if the server removes an earlier one', () => {
  const [small = {}, medium = {}, large = {}] = sizesOf(1201).map(entryOf);
  const held = cartOf(small, medium, large, medium);
  const entry = fold(served(held).slice(1), held).cartItems[cartKeyOf(1201)];
  expect(lastCustomisation(entry ?? {})?.variant_information?.title).toBe('Medium');
});

const freely = (lines: ServerCartItem[], count: number | string) =>
  lines.map((line) => ({ ...line, quantity: 0, promotional_quantity: count, price: 0, discounted_price: 0 }));

test.each([
  ['after', (paid: ServerCartItem[], free: ServerCartItem[]) => [...paid, ...free]],
  ['before', (paid: ServerCartItem[], free: ServerCartItem[]) => [...free, ...paid]],
])('free units cost nothing if their line comes %s the paid ones', (_, inOrder) => {
  const pair = cartOf(unit(1107, 1902), unit(1107), unit(1106));
  const gifts = freely(served(cartOf(unit(1107), unit(1106))), '2');
  const { cartItems } = fold(inOrder(served(pair), gifts), pair);

  expect(unitsOf(cartItems)).toEqual(unitsOf(pair));
  expect(getCartTotalAmount({ cartItems })).toBe(getCartTotalAmount({ cartItems: pair }));
  expect(cartItems[' 1107']).toMatchObject({ quantity: 2, promotional_quantity: 2, total_quantity: 2 });
  expect(cartItems[' 1106']?.customizations?.[0]?.addon_information).toMatchObject({
    quantity: 1,
    promotional_quantity: 2,
  });
});

test('a free dish that is new to the cart gets its translations from the menu', () => {
  const held = cartOf(unit(1107));
  const gift = freely(served(unit(1902)), 1);
  const strange = gift.map((line) => ({ ...line, item_id: 9 }));
  const { cartItems, unknown } = fold([...gift, ...served(held), ...strange], held);

  expect(Object.keys(cartItems)).toEqual([' 1902', ' 1107']);
  expect(cartItems[' 1902']).toMatchObject({
    translation: dish(1902).translation,
    itemCategory: dish(1902).category,
    quantity: 0,
    promotional_quantity: 1,
  });
  expect(unknown).toEqual(strange);
});

test('members still pay the membership price after a server response', () => {
  const held = cartOf(unit(1103), unit(1103));
  const { cartItems } = foldServerLines({
    lines: served(held),
    cartItems: held,
    findDish: view.findDish,
    isMember: true,
  });
  expect(cartItems[' 1103']).toMatchObject({ price: 329, membership_price: 289, total_amount: 578 });
});
