import type { CartItemEntry } from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { PricedItem } from '@/store/slices/modals/itemModals';
import { addControlState, addStep, type DishCard, type DishCardKind } from './addDecision';
import { stepperStep } from './stepperStep';

const dish = (more: object = {}) =>
  ({
    id: 1,
    in_stock: true,
    currently_available: '01:00 PM',
    addon_groups: [],
    variants: [],
    ...more,
  }) as unknown as MenuItemView;
const customisable = { variants: [{}] };
const card = (more?: object, kind: DishCardKind = 'dish'): DishCard => ({ foodItem: dish(more), kind });

const available = {
  foodItem: dish(),
  service: 'open' as const,
  isUnavailableAtOpening: false,
  quantity: 0,
  isAddedToPair: false,
  isJustAdded: false,
};
const soldOut = dish({ in_stock: false });

it.each([
  ['shows "Add" for an available dish', {}, 'add'],
  ['shows the stepper for a dish in the cart', { quantity: 2 }, 'stepper'],
  ['shows that a dish in the cart is sold out', { foodItem: soldOut, quantity: 2 }, 'availability'],
  ['shows when a dish will be available', { foodItem: dish({ currently_available: null }) }, 'availability'],
  [
    'shows "Add" even for a sold-out dish while the ordering mode is closed',
    { foodItem: soldOut, service: 'mode off' },
    'add',
  ],
  [
    'shows a closed stepper for a dish in the cart while the ordering mode is closed',
    { quantity: 2, service: 'mode off' },
    'closed stepper',
  ],
  ['shows "Add" for a dish that is available when the closed outlet opens', { service: 'outlet off' }, 'add'],
  [
    'shows when a dish will be available if that is after the closed outlet opens',
    { service: 'outlet off', isUnavailableAtOpening: true },
    'availability',
  ],
  ['shows "Add" for a dish in the cart that is sold in pairs', { quantity: 2, isAddedToPair: true }, 'add'],
  ['shows "Added" for a dish that was just put into a pair', { isAddedToPair: true, isJustAdded: true }, 'added'],
] as const)('the add control %s', (_, situation, expected) => {
  expect(addControlState({ ...available, ...situation })).toBe(expected);
});

const inCategory = (category_id: number, parent_id?: number) => ({ category: { category_id, parent_id } });
const pair = { coupled_item1: { ...inCategory(51, 5), secondary_category_id: 30 } as PricedItem };
const pairOfVariant = {
  coupled_item1: {
    ...inCategory(51, 5),
    customizations: { variant_information: { secondary_category_id: '30' } },
  } as PricedItem,
};

it.each([
  ['adds a plain dish', card(), null, 'add'],
  ['opens the sheet of a customisable dish', card(customisable), null, 'customise'],
  ['starts a pair with a dish that is sold in pairs', card({ secondary_category_id: 30 }), null, 'start pair'],
  ["completes the pair with a dish from the second dish's category", card(inCategory(30)), pair, 'join pair'],
  [
    "completes the pair with a dish from a section of the second dish's category",
    card(inCategory(301, 30)),
    pair,
    'join pair',
  ],
  [
    "completes a variant's pair even if the id of the second dish's category is a string",
    card(inCategory(30)),
    pairOfVariant,
    'join pair',
  ],
  ["completes the pair with another dish from the first dish's category", card(inCategory(52, 5)), pair, 'join pair'],
  ['opens the sheet of a customisable second dish', card({ ...customisable, ...inCategory(30) }), pair, 'customise'],
  ["adds a dish alone if its category doesn't match the pair", card(inCategory(9)), pair, 'add'],
  [
    'completes the pair with a featured dish whose first category matches',
    card({ categories: [{ category_id: 30 }] }, 'featured'),
    pair,
    'join pair',
  ],
  [
    'adds a best seller alone, even if its first category matches the pair',
    card({ categories: [{ category_id: 30 }] }, 'bestSeller'),
    pair,
    'add',
  ],
] as const)('pressing "Add" %s', (_, onCard, pending, step) => {
  expect(addStep(onCard, pending)).toBe(step);
});

const customised = (children?: object) => ({ addon_information: { quantity: 1 }, children });
const entry = (more: object) => ({ quantity: 0, ...more }) as CartItemEntry;
const partner = (more = {}) => ({ ' 7': { quantity: 1, ...more } });

it.each([
  ['plus adds a plain dish', card(), 'increment', { quantity: 1 }, 'add'],
  [
    'plus starts another pair with a dish that is sold in pairs',
    card({ secondary_category_id: 30 }),
    'increment',
    { quantity: 1 },
    'start pair',
  ],
  [
    'plus lets the guest choose which customisation of a dish to add',
    card(customisable),
    'increment',
    { quantity: 1 },
    'choose line',
  ],
  [
    'plus offers to repeat the last customisation of a suggested dish',
    card(customisable, 'companion'),
    'increment',
    { quantity: 1 },
    'repeat last',
  ],
  ['minus removes a plain dish', card(), 'decrement', { quantity: 3 }, { unitToRemove: {} }],
  [
    'minus removes the only customised unit',
    card(customisable),
    'decrement',
    { customizations: [customised()] },
    { unitToRemove: { customizationIndex: 0 } },
  ],
  [
    'minus lets the guest choose between a plain and a customised unit',
    card(customisable),
    'decrement',
    { quantity: 1, customizations: [customised()] },
    'choose line',
  ],
  [
    'minus removes a plain unit of a customisable dish',
    card(customisable),
    'decrement',
    { quantity: 2 },
    { unitToRemove: {} },
  ],
  [
    'minus removes both dishes of a pair',
    card(),
    'decrement',
    { quantity: 1, children: partner() },
    { unitToRemove: { childId: '7', childCustomizationIndex: 0 } },
  ],
  [
    'minus removes both dishes of a pair if they are customised',
    card(customisable),
    'decrement',
    { customizations: [customised(partner({ customizations: [customised()] }))] },
    { unitToRemove: { customizationIndex: 0, childId: '7', childCustomizationIndex: 0 } },
  ],
  [
    'minus lets the guest choose between pairs with different second dishes',
    card(),
    'decrement',
    { quantity: 2, children: { ...partner(), ' 8': {} } },
    'choose line',
  ],
  [
    'minus lets the guest choose between a dish alone and the same dish in a pair',
    card(),
    'decrement',
    { quantity: 2, total_quantity: 2, children: partner({ total_quantity: 1 }) },
    'choose line',
  ],
  [
    'minus lets the guest choose if a plain dish is paired with a customised one',
    card(),
    'decrement',
    { quantity: 1, children: partner({ customizations: [customised()] }) },
    'choose line',
  ],
] as const)('pressing %s', (_, onCard, direction, held, step) => {
  expect(stepperStep(onCard, direction, entry(held))).toEqual(step);
});
