import type { CachedMenu, MenuOffer } from '@/constants/records/menu';
import { crashes } from '@/platform/crashes';
import { at, category, dinner, dish, inMode, section, sizedDish, sizesOf, tab, texts, viewOf } from './menu.fixture';

const idsOf = (things: { id?: unknown; category_id?: unknown }[]) =>
  things.map(({ id, category_id }) => id ?? category_id);

const later = { time_slots: dinner, time_slot_setting: 'same_time_slot_for_all_days' as const };
const soldOut = { stock: 0 };
const hidden = { hidden: 1 };

describe('the lists of categories', () => {
  const items = [
    dish(1),
    dish(2, soldOut),
    dish(3, later),
    dish(4, hidden),
    dish(5, { restaurant_ordering_mode_id: 2 }),
  ];

  test.each<[string, CachedMenu, { all: string[]; shown: string[] }]>([
    // Each category as its id and count, "off" when it sells nothing now.
    [
      'sold out or later',
      { categories: [category(7, [2, 3]), category(8, [1])] },
      { all: ['8 1', '7 2 off'], shown: ['8 1', '7 2 off'] },
    ],
    ['only hidden dishes', { categories: [category(7, [4])] }, { all: ['7 1'], shown: ['7 0'] }],
    ['nothing in this mode', { categories: [category(7, [5, 99])] }, { all: [], shown: [] }],
    ['not in this mode itself', { categories: [category(7, [1], { ordering_modes: [] })] }, { all: [], shown: [] }],
    ['hidden itself', { categories: [category(7, [1], { hidden_for_outlet: 1 })] }, { all: ['7 1'], shown: [] }],
    [
      'hidden in the mode',
      { categories: [category(7, [1], { ordering_modes: inMode(hidden) })] },
      { all: ['7 1'], shown: [] },
    ],
    [
      'own dishes sold out, a section open',
      { categories: [category(7, [2])], sub_categories: [section(71, 7, [1])] },
      { all: ['7 2 off'], shown: ['7 2 off'] },
    ],
    [
      'own dishes open, sections closed',
      { categories: [category(7, [1])], sub_categories: [section(71, 7, [2])] },
      { all: ['7 2 off'], shown: ['7 2 off'] },
    ],
    [
      'sections alone',
      { categories: [category(7, [])], sub_categories: [section(71, 7, [1, 2]), section(72, 7, [4])] },
      { all: ['7 2'], shown: ['7 2'] },
    ],
    [
      'a hidden section',
      {
        categories: [category(7, [])],
        sub_categories: [section(71, 7, [1]), section(72, 7, [1, 2], { hidden_at_outlet_level: 1 })],
      },
      { all: ['7 3'], shown: ['7 1'] },
    ],
  ])('%s', (_, menu, expected) => {
    const view = viewOf({ items, ...menu });
    const read = (list: typeof view.categoryList) =>
      list.map(({ category_id, options, isInActive }) => `${category_id} ${options}${isInActive ? ' off' : ''}`);
    expect({ all: read(view.menuCategoryList), shown: read(view.categoryList) }).toEqual(expected);
  });

  test('best sellers come first where the outlet wants it, even sold out', () => {
    const categories = [category(7, [1]), category('BEST_SELLING_CATEGORY', [2])];
    const menu = { items, categories };
    expect(idsOf(viewOf(menu, { isBestSellingFirst: true }).categoryList)).toEqual(['BEST_SELLING_CATEGORY', 7]);
    expect(idsOf(viewOf(menu).categoryList)).toEqual([7, 'BEST_SELLING_CATEGORY']);
  });
});

describe('an open category', () => {
  test('lists what can be had now, then later, then what is sold out, each in its order', () => {
    const places = [soldOut, later, {}, soldOut, later, {}].map((detail, index) =>
      dish(index + 1, detail, { display_sequence: 9 - index }),
    );
    const menu = { items: places, categories: [category(7, [1, 2, 3, 4, 5, 6])] };
    expect(idsOf(viewOf(menu).detailOf({ category_id: '7' }).categoryItems)).toEqual([6, 3, 5, 2, 4, 1]);
  });

  test('puts sections that serve nothing now last, and leaves hidden ones out', () => {
    const menu = {
      items: [dish(1), dish(2, soldOut)],
      categories: [category(7, [1])],
      sub_categories: [
        section(71, 7, [2]),
        section(72, 7, [1]),
        section(73, 7, [1], { hidden_at_restaurant_level: 1 }),
      ],
    };
    const view = viewOf(menu);
    expect(idsOf(view.detailOf({ category_id: 7 }).subCategoryItems)).toEqual([72, 71]);
    expect(idsOf(view.detailOf({ category_id: 72 }).categoryItems)).toEqual([1]);
    expect(view.detailOf({ category_id: 8 }).categoryDetails).toBeNull();
  });

  test('a damaged record costs one dish', () => {
    const capture = jest.spyOn(crashes, 'capture').mockImplementation();
    const broken = { ...dish(2), badge_links: [null] } as unknown as ReturnType<typeof dish>;
    const worse = { ...dish(3), item_ordering_mode_details: 'none' } as unknown as ReturnType<typeof dish>;
    const menu = {
      items: [dish(1), broken, worse, null as unknown as typeof broken],
      categories: [category(7, [1, 2, 3]), null as unknown as ReturnType<typeof category>],
      sub_categories: [{ ...section(71, 7, []), category_item_links: undefined }],
      badges: [{ id: 1, badge_translations: [null] }],
      offers: [{ active: 1, ordering_modes: inMode(), offer_type: 'menu_discount', offer_categories: 7 }],
    } as unknown as CachedMenu;
    expect(idsOf(viewOf(menu).detailOf({ category_id: 7 }).categoryItems)).toEqual([1]);
    expect(capture).toHaveBeenCalled();
  });
});

describe('a dish', () => {
  const dishIn = (menu: CachedMenu, id = 1, categoryId = 7) =>
    viewOf({ categories: [category(7, [1, 2])], ...menu }).findDish(id, categoryId);

  test('has the prices of its first variant that can be ordered', () => {
    const item_variant_options = sizesOf(1, { price: 80, stock: 0 }, { price: 120 }, { price: 150 });
    expect(dishIn({ items: [sizedDish(1)], item_variant_options })).toMatchObject({
      price: 120,
      in_stock: true,
      first_in_stock_variant: { id: 101 },
    });
  });

  test.each([
    ['the dish is hidden, its variants are not', hidden, [{}], undefined],
    ['one variant is hidden, the dish is not', {}, [hidden, {}], true],
    ['no variant is in the mode', {}, [{ restaurant_ordering_mode_id: 2 }], undefined],
    ['all variants are sold out', {}, [soldOut, soldOut], false],
  ])('%s', (_, detail, sizes, inStock) => {
    expect(dishIn({ items: [sizedDish(1, detail)], item_variant_options: sizesOf(1, ...sizes) })?.in_stock).toBe(
      inStock,
    );
  });

  const addons = (min: number, ...stock: number[]): CachedMenu => ({
    // Some servers write numbers as texts.
    restaurant_addon_group: [{ id: 5, min_addons: String(min) as unknown as number }],
    restaurant_addon_group_choices: stock.map((one, place) => ({
      id: place,
      restaurant_addon_group_id: 5,
      display_sequence: -place,
      choice_ordering_mode_details: inMode({ stock: one }),
    })),
  });
  const link = [{ id: 9, restaurant_addon_group_id: '5' }];

  test.each([
    // An optional group that is sold out takes the variant with it, but not the dish.
    ['enough choices', addons(2, 1, 1, 0), true, true],
    ['too few to choose from', addons(2, 1, 0, 0), false, false],
    ['an optional group sold out', addons(0, 0, 0), true, false],
    ['a group without choices in the mode', addons(1), true, false],
  ])('with %s', (_, menu, dishInStock, variantInStock) => {
    const own = dishIn({ ...menu, items: [dish(1, {}, { addon_groups: link })] });
    const options = sizesOf(1, {}).map((option) => ({ ...option, addon_links: link }));
    const sized = dishIn({ ...menu, items: [sizedDish(1)], item_variant_options: options });
    expect([own?.in_stock, sized?.variants[0]?.options[0]?.stock]).toEqual([dishInStock, variantInStock]);
  });

  test('offers choices in stock first, in their order', () => {
    const own = dishIn({ ...addons(0, 0, 1, 1), items: [dish(1, {}, { addon_groups: link })] });
    expect(own?.addon_groups[0]?.choices.map(({ choice_id }) => choice_id)).toEqual([2, 1, 0]);
  });

  const discount = (more: Partial<MenuOffer> = {}): MenuOffer => ({
    offer_type: 'menu_discount',
    percentage: '10',
    active: 1,
    allow_offer_clubbing: 1,
    ordering_modes: inMode(),
    ...more,
  });

  test.each<[string, MenuOffer[], number]>([
    ['for all dishes', [discount()], 90],
    ['for its category', [discount({ offer_categories: [{ required_item_category_id: '7' }] })], 90],
    ['for another category', [discount({ offer_categories: [{ required_item_category_id: 8 }] })], 100],
    ['hidden, before one that is not', [discount({ hidden: 1, percentage: 50 }), discount()], 90],
    ['not to be combined', [discount({ allow_offer_clubbing: 0 })], 100],
    ['over', [discount({ validate_from: '2024-05-01', validate_to: '2024-05-13' })], 100],
    ['on its last day', [discount({ validate_from: '2024-05-01', validate_to: '2024-05-14' })], 90],
    ['larger than the price', [discount({ percentage: 150 })], 0],
  ])('with a discount %s', (_, offers, price) => {
    expect(dishIn({ items: [dish(1)], offers })?.discounted_price).toBe(price);
  });

  test('keeps its category and discount as a best seller, a companion and a home card', () => {
    const items = [dish(1, {}, { upselling_items: [2] }), dish(2, {}, { upselling_items: [1] })];
    const menu = {
      items,
      categories: [
        category('BEST_SELLING_CATEGORY', [], {
          category_item_links: [
            { item_id: '2', category_id: 7 },
            { item_id: 2, category_id: 8 },
          ],
        }),
        category(7, [1]),
        category(8, [2]),
      ],
      offers: [discount({ offer_categories: [{ required_item_category_id: 8 }] })],
    };
    const view = viewOf(menu);
    const own = view.findDish(2, 8);
    const companion = view.findDish(1)?.upselling_items[0];
    const [card] = view.homeCardsOf([{ ...items[1]!, categories: [{ category_id: 8 }], display_sequence: 3 }]);
    expect(view.detailOf({ category_id: 'BEST_SELLING_CATEGORY' }).categoryItems).toEqual([own]);
    expect([own, companion, card].map((one) => one?.discounted_price)).toEqual([90, 90, 90]);
    expect(companion).toMatchObject({ category: { category_id: 8 }, upselling_items: [] });
    expect(card).toMatchObject({ categories: [{ category_id: 8 }], display_sequence: 3, upselling_items: [] });
    expect(card).not.toHaveProperty('category');
  });

  test('is sold as a best seller where its own category is missing', () => {
    const view = viewOf({
      items: [dish(1), dish(2)],
      categories: [
        category('BEST_SELLING_CATEGORY', [], { category_item_links: [{ item_id: 2, category_id: 8 }] }),
        category(8, [2], { ordering_modes: [] }),
      ],
    });
    const [bestSeller] = view.detailOf({ category_id: 'BEST_SELLING_CATEGORY' }).categoryItems;
    expect(bestSeller).toMatchObject({ id: 2, category: { category_id: 8 } });
    expect(view.findDish(2, 8)).toBe(bestSeller);
  });

  test('leads to its second dish by itself, its variant or its category', () => {
    const pair = (offer_type: string, module_name: string, module_id: number): MenuOffer => ({
      offer_type,
      active: 1,
      ordering_modes: inMode(),
      coupled_categories: [{ primary_category_id: 7, secondary_category_id: 30, module_name, module_id }],
    });
    const pairOf = (offer: MenuOffer) => {
      const found = dishIn({ items: [sizedDish(1)], item_variant_options: sizesOf(1, {}), offers: [offer] });
      return [found?.secondary_category_id, found?.first_in_stock_variant?.secondary_category_id];
    };
    expect(pairOf(pair('coupled_offer', 'items', 1))).toEqual([30, undefined]);
    expect(pairOf(pair('coupled_offer', 'variant', 100))).toEqual([undefined, 30]);
    expect(pairOf(pair('bogo_with_view', 'category', 7))).toEqual([30, undefined]);
    expect(pairOf({ ...pair('coupled_offer', 'items', 1), active: 0 })).toEqual([undefined, undefined]);
  });
});

test('the home screen shows nothing that is for members, hidden or sold out in all sizes', () => {
  const items = [
    dish(1, {}, { is_exclusive: 1 }),
    dish(2, hidden),
    sizedDish(3),
    dish(4, later, { display_sequence: 1 }),
    dish(5, {}, { display_sequence: 1 }),
  ];
  const menu = { items, item_variant_options: sizesOf(3, soldOut), categories: [category(7, [1, 2, 3, 4, 5])] };
  expect(idsOf(viewOf(menu).homeCardsOf(items))).toEqual([5, 4]);
});

test.each([
  ['10:44', [1, 2], []],
  ['10:45', [1, 2], [1, 2]],
  ['17:50', [1, 3], [1]],
])('dishes are open when their outlet is, a little before its hours begin: at %s', (time, ids, open) => {
  // Open from 11:00 to 22:00, as the second dish has it too. The third comes in the evening.
  const slots = (start_time: string) => [{ day_of_week: 1, start_time, end_time: '22:00:00' }];
  const own = (start: string) => ({ time_slots: slots(start), time_slot_setting: later.time_slot_setting });
  const items = [dish(1), dish(2, own('11:00:00')), dish(3, own('18:00:00'))];
  const view = viewOf(
    { items, categories: [category(7, [1, 2, 3])] },
    { now: at(time), tab: { ...tab, timeslots: slots('11:00:00') } },
  );
  expect(ids.filter((id) => view.findDish(id)?.currently_available)).toEqual(open);
});

describe('asked again', () => {
  const menu = { items: [dish(1), dish(2, later)], categories: [category(7, [1, 2])] };

  test('is the same view until something opens or closes', () => {
    const atNoon = viewOf(menu);
    expect(viewOf(menu, { now: at('14:59'), tab: { ...tab, timeslots: [...(tab.timeslots ?? [])] } })).toBe(atNoon);
    const inTheAfternoon = viewOf(menu, { now: at('15:30') });
    expect(inTheAfternoon).not.toBe(atNoon);
    expect(inTheAfternoon.findDish(1)?.currently_available).toBeNull();
  });

  test.each([
    ['language', { languageId: 2 }],
    ['ordering mode', { tab: { ...tab, orderingModeId: 2 } }],
    ['hours', { tab: { ...tab, timeslots: dinner } }],
  ])('is another one in another %s', (_, guest) => {
    expect(viewOf(menu, guest)).not.toBe(viewOf(menu));
  });
});

test('texts have no fallback in another language', () => {
  const items = [
    dish(
      1,
      {},
      { item_translations: [...texts({ title: 'Old' }), ...texts({ title: 'New' }), ...texts({ title: 'नया' }, 2)] },
    ),
  ];
  const translation = viewOf({ items, categories: [category(7, [1])] }).findDish(1)?.translation;
  expect(translation).toEqual({ 1: { title: 'New' }, 2: { title: 'नया' } });
});
