import type { AddToCartItem, CartItems } from '@/constants/records/cart';
import { getCartTotalAmount, getTotalCartItemsCount } from './cartTotals';
import { customiseCartScreenItem } from './customiseCartScreenItem';
import { customiseCartScreenItem1 } from './customiseCartScreenItem1';
import { customisePartner, updateParentCustomisation } from './updateParentCustomisation';
import { addUnits } from './cartUnits';
import { cartKeyOf, formateNewItem } from './formateNewItem';

/** One unit of a dish for 100. Each extra costs 10 times its id. */
const unit = (id: number, extras: number[] = [], more: Partial<AddToCartItem> = {}) => {
  const choices = extras.map((choice_id) => ({
    choice_id,
    name: `Extra ${choice_id}`,
    group_name: 'Extras',
    choicePrice: choice_id * 10,
  }));
  const amount = 100 + choices.reduce((sum, { choicePrice }) => sum + choicePrice, 0);
  const customizations = choices.length > 0 ? { 5: choices } : undefined;
  return formateNewItem({ item: { id, title: `Dish ${id}`, price: 100, amount, customizations, ...more } });
};
const cartOf = (...rows: [id: number, extras?: number[], more?: Partial<AddToCartItem>][]) =>
  rows.reduce((cart, [id, ...row]) => addUnits(cart, { [cartKeyOf(id)]: unit(id, ...row) }), {} as CartItems);

/** "1: 2+1 [5]" means two paid units and a free one of dish 1, with extra 5. Paired dishes follow in round brackets. */
const read = (cart: CartItems): string[] =>
  Object.entries(cart).flatMap(([key, entry]) => {
    const line = (paid: number, free = 0, extras = '', partners: CartItems = {}) =>
      paid + free > 0
        ? [`${key.trim()}: ${paid}${free ? `+${free}` : ''}${extras}${read(partners).map((one) => ` (${one})`)}`]
        : [];
    return [
      ...line(entry.quantity, entry.promotional_quantity, '', entry.children),
      ...(entry.customizations ?? []).flatMap(({ addon_information: information, children, ...chosen }) =>
        line(
          information?.quantity ?? 0,
          information?.promotional_quantity,
          ` [${chosen[5]?.map(({ choice_id }) => choice_id)}]`,
          children,
        ),
      ),
    ];
  });

const free = { promotional_quantity: 2 };
const withCola = { children: { id: 9, title: 'Cola', price: 30 } };
const freeWith = (extras: number[]) => ({
  customizations: { ...unit(1, extras).customizations?.[0], addon_information: undefined, promotional_quantity: 2 },
});

interface Case {
  cart: CartItems;
  line?: number;
  isFree?: boolean;
  choices: number[];
  expected: string[];
}

const cases: [name: string, edit: Case][] = [
  [
    'all plain units of a dish get the new extras',
    { cart: cartOf([1], [1], [2]), choices: [1], expected: ['1: 2 [1]', '2: 1'] },
  ],
  [
    'a changed line moves below the other lines of its dish',
    {
      cart: cartOf([1, [1]], [1, [1]], [1, [2]]),
      line: 0,
      choices: [1, 3],
      expected: ['1: 1 [2]', '1: 2 [1,3]'],
    },
  ],
  [
    'a line that gets the same extras as another is merged with it',
    {
      cart: cartOf([1, [1]], [1, [1]], [1, [2]]),
      line: 0,
      choices: [2],
      expected: ['1: 3 [2]'],
    },
  ],
  [
    'a line that loses its extras joins the plain units',
    {
      cart: cartOf([1], [1, [1]], [1, [1]]),
      line: 0,
      choices: [],
      expected: ['1: 3'],
    },
  ],
  [
    'the second dish of a pair moves with the first if the extras of the first change',
    {
      cart: cartOf([1, [], withCola], [1, [], withCola]),
      choices: [1],
      expected: ['1: 2 [1] (9: 2)'],
    },
  ],
  [
    'the second dish of a pair moves with the paid units, not with the free ones',
    {
      cart: cartOf([1, [1], withCola], [1, [1], freeWith([1])]),
      line: 0,
      choices: [2],
      expected: ['1: 0+2 [1]', '1: 1 [2] (9: 1)'],
    },
  ],
  [
    'paired units keep their choices if the dish also has units outside pairs',
    {
      cart: cartOf([1, [], withCola], [1], [1]),
      choices: [1],
      expected: ['1: 1 (9: 1)', '1: 2 [1]'],
    },
  ],
  [
    'free units keep their choices if the paid ones change',
    {
      cart: cartOf([1, [1]], [1, [1], freeWith([1])]),
      line: 0,
      choices: [2],
      expected: ['1: 0+2 [1]', '1: 1 [2]'],
    },
  ],
  [
    'paid plain units stay plain if the free ones get extras',
    {
      cart: addUnits(cartOf([1]), { ' 1': { ...unit(1), quantity: 0, ...free } }),
      isFree: true,
      choices: [1],
      expected: ['1: 1', '1: 0+2 [1]'],
    },
  ],
  [
    'paid units keep their choices if the free ones change',
    {
      cart: cartOf([1, [1]], [1, [1], freeWith([1])]),
      line: 0,
      isFree: true,
      choices: [2],
      expected: ['1: 1 [1]', '1: 0+2 [2]'],
    },
  ],
  [
    'a free line that loses its extras joins the free plain units',
    {
      cart: cartOf([1, [1], freeWith([1])]),
      line: 0,
      isFree: true,
      choices: [],
      expected: ['1: 0+2'],
    },
  ],
];

test.each(cases)('%s', (_, { cart, line, isFree, choices, expected }) => {
  const edit = { cartItems: cart, itemId: ' 1', isPromotionalUpdate: isFree, isMember: false };
  const changed = customiseCartScreenItem({
    ...edit,
    customisationIndex: line,
    newUpadtedCartItem: unit(1, choices),
  });
  expect(read(changed)).toEqual(expected);
  expect(getTotalCartItemsCount({ cartItems: changed })).toBe(getTotalCartItemsCount({ cartItems: cart }));
  expect(
    customiseCartScreenItem1({ ...edit, customizationIndex: line, itemWithUpdatedCustomisations: unit(1, choices) }),
  ).toEqual(changed);
});

test('changing the extras of a dish in a pair leaves units outside pairs unchanged', () => {
  const cart = cartOf([1, [], withCola], [1], [1, [], withCola], [2]);
  const edit = { cartItems: cart, line: { itemId: ' 1', childId: ' 9' }, isMember: false };
  const first = updateParentCustomisation({ ...edit, newUpadtedCartItem: unit(1, [2]) });
  expect(read(first)).toEqual(['1: 1', '1: 2 [2] (9: 2)', '2: 1']);
  const second = customisePartner({ ...edit, newUpadtedCartItem: unit(9, [2], { price: 30, amount: 50 }) });
  expect(read(second)).toEqual(['1: 3 (9: 2 [2])', '2: 1']);
  const before = getCartTotalAmount({ cartItems: cart });
  expect([first, second].map((cartItems) => getCartTotalAmount({ cartItems }) - before)).toEqual([40, 40]);
});

test('if a dish is paired with two sizes of another, only the pairs of the edited line get extras', () => {
  const withSize = (size: number) => ({
    children: {
      id: 9,
      title: 'Cola',
      price: 30,
      customizations: unit(9, [size]).customizations?.[0],
      amount: 30 + size * 10,
    },
  });
  const cart = cartOf([1, [], withSize(1)], [1, [], withSize(2)], [1, [], withSize(2)]);
  const line = { itemId: ' 1', childId: ' 9', childCustomizationIndex: 1 };
  const changed = updateParentCustomisation({
    cartItems: cart,
    line,
    newUpadtedCartItem: unit(1, [2]),
    isMember: false,
  });
  expect(read(changed)).toEqual(['1: 1 (9: 1 [1])', '1: 2 [2] (9: 2 [2])']);
  expect(getTotalCartItemsCount({ cartItems: changed })).toBe(getTotalCartItemsCount({ cartItems: cart }));
});
