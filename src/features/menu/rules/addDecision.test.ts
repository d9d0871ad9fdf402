import type { CartItemEntry } from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { PricedItem } from '@/store/slices/modals/itemModals';
import { type DishCardKind, type DishCard, addControlState, addStep, stepperStep } from './addDecision';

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
const place = (more?: object, look: DishCardKind = 'dish'): DishCard => ({ foodItem: dish(more), look });

const calm = {
  foodItem: dish(),
  service: 'open' as const,
  isLaterThanOutlet: false,
  quantity: 0,
  isSoldInPairs: false,
  isJustAdded: false,
};
const soldOut = dish({ in_stock: false });

it.each([
  ['a dish on sale', {}, 'add'],
  ['in the cart', { quantity: 2 }, 'stepper'],
  ['sold out, though in the cart', { foodItem: soldOut, quantity: 2 }, 'availability'],
  ['served later', { foodItem: dish({ currently_available: null }) }, 'availability'],
  ['a closed mode keeps quiet until it is pressed', { foodItem: soldOut, service: 'mode off' }, 'add'],
  ['in the cart of a closed mode', { quantity: 2, service: 'mode off' }, 'closed stepper'],
  ['there when the outlet opens', { service: 'outlet off' }, 'add'],
  ['not there when it opens', { service: 'outlet off', isLaterThanOutlet: true }, 'availability'],
  ['a further one for a pair', { quantity: 2, isSoldInPairs: true }, 'add'],
  ['just put into a pair', { isSoldInPairs: true, isJustAdded: true }, 'added'],
] as const)('shows: %s', (_, situation, face) => {
  expect(addControlState({ ...calm, ...situation })).toBe(face);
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
  ['a plain dish', place(), null, 'add'],
  ['one with choices', place(customisable), null, 'customise'],
  ['one that is sold with a partner', place({ secondary_category_id: 30 }), null, 'start pair'],
  ['the partner', place(inCategory(30)), pair, 'join pair'],
  ['the partner, from a section of its category', place(inCategory(301, 30)), pair, 'join pair'],
  ['the partner of a variant, its id as text', place(inCategory(30)), pairOfVariant, 'join pair'],
  ["another dish of the first one's category", place(inCategory(52, 5)), pair, 'join pair'],
  ['a partner with choices', place({ ...customisable, ...inCategory(30) }), pair, 'customise'],
  ['a dish from elsewhere', place(inCategory(9)), pair, 'add'],
  [
    'a featured dish by its first category',
    place({ categories: [{ category_id: 30 }] }, 'featured'),
    pair,
    'join pair',
  ],
  ['a best seller has no such category', place({ categories: [{ category_id: 30 }] }, 'bestSeller'), pair, 'add'],
] as const)('"Add" on %s', (_, onCard, pending, step) => {
  expect(addStep(onCard, pending)).toBe(step);
});

const customised = (children?: object) => ({ addon_information: { quantity: 1 }, children });
const entry = (more: object) => ({ quantity: 0, ...more }) as CartItemEntry;
const partner = (more = {}) => ({ ' 7': { quantity: 1, ...more } });

it.each([
  ['plus', place(), 'increment', { quantity: 1 }, 'add'],
  ['plus with a partner', place({ secondary_category_id: 30 }), 'increment', { quantity: 1 }, 'start pair'],
  ['plus with choices', place(customisable), 'increment', { quantity: 1 }, 'choose line'],
  ['plus with choices, as companion', place(customisable, 'companion'), 'increment', { quantity: 1 }, 'repeat last'],
  ['minus', place(), 'decrement', { quantity: 3 }, {}],
  [
    'minus, one customisation',
    place(customisable),
    'decrement',
    { customizations: [customised()] },
    { customizationIndex: 0 },
  ],
  ['minus, two ways', place(customisable), 'decrement', { quantity: 1, customizations: [customised()] }, 'choose line'],
  ['minus, plain units only', place(customisable), 'decrement', { quantity: 2 }, {}],
  [
    'minus of a pair',
    place(),
    'decrement',
    { quantity: 1, children: partner() },
    { childId: '7', childCustomizationIndex: 0 },
  ],
  [
    'minus of a customised pair',
    place(customisable),
    'decrement',
    { customizations: [customised(partner({ customizations: [customised()] }))] },
    { customizationIndex: 0, childId: '7', childCustomizationIndex: 0 },
  ],
  ['minus, two partners', place(), 'decrement', { quantity: 2, children: { ...partner(), ' 8': {} } }, 'choose line'],
  [
    'minus, one alone and one with a partner',
    place(),
    'decrement',
    { quantity: 2, total_quantity: 2, children: partner({ total_quantity: 1 }) },
    'choose line',
  ],
  [
    'minus, a customised partner of plain units',
    place(),
    'decrement',
    { quantity: 1, children: partner({ customizations: [customised()] }) },
    'choose line',
  ],
] as const)('the stepper: %s', (_, onCard, direction, held, step) => {
  expect(stepperStep(onCard, direction, entry(held))).toEqual(step);
});
