import type { CachedMenu, MenuOffer } from '@/constants/records/menu';
import { crashes } from '@/platform/crashes';
import { at, category, dinner, dish, inMode, section, sizedDish, sizesOf, tab, texts, viewOf } from './menu.fixture';

const idsOf = (things: { id?: unknown; category_id?: unknown }[]) =>
  things.map(({ id, category_id }) => id ?? category_id);

const later = { time_slots: dinner, time_slot_setting: 'same_time_slot_for_all_days' as const };
const soldOut = { stock: 0 };
const hidden = { hidden: 1 };

describe('the category lists', () => {
  const items = [
    dish(1),
    dish(2, soldOut),
    dish(3, later),
    dish(4, hidden),
    dish(5, { restaurant_ordering_mode_id: 2 }),
  ];

  test.each<[string, CachedMenu, { all: string[]; shown: string[] }]>([
    // Each category as its id and number of dishes, with "off" if it is marked as inactive.
    [
      'put categories without available dishes last',
      { categories: [category(7, [2, 3]), category(8, [1])] },
      { all: ['8 1', '7 2 off'], shown: ['8 1', '7 2 off'] },
    ],
    ['leave hidden dishes out of the count', { categories: [category(7, [4])] }, { all: ['7 1'], shown: ['7 0'] }],
    [
      'leave out a category without dishes in the ordering mode',
      { categories: [category(7, [5, 99])] },
      { all: [], shown: [] },
    ],
    [
      "leave out a category that the ordering mode doesn't have",
      { categories: [category(7, [1], { ordering_modes: [] })] },
      { all: [], shown: [] },
    ],
    [
      "don't show a hidden category",
      { categories: [category(7, [1], { hidden_for_outlet: 1 })] },
      { all: ['7 1'], shown: [] },
    ],
    [
      "don't show a category that is hidden in the ordering mode",
      { categories: [category(7, [1], { ordering_modes: inMode(hidden) })] },
      { all: ['7 1'], shown: [] },
    ],
    [
      'mark a category as inactive if its own dishes are sold out',
      { categories: [category(7, [2])], sub_categories: [section(71, 7, [1])] },
      { all: ['7 2 off'], shown: ['7 2 off'] },
    ],
    [
      'mark a category as inactive if its sections are sold out',
      { categories: [category(7, [1])], sub_categories: [section(71, 7, [2])] },
      { all: ['7 2 off'], shown: ['7 2 off'] },
    ],
    [
      'count the dishes of sections',
      { categories: [category(7, [])], sub_categories: [section(71, 7, [1, 2]), section(72, 7, [4])] },
      { all: ['7 2'], shown: ['7 2'] },
    ],
    [
      'leave hidden sections out of the count',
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

  test('start with the best sellers if the outlet is set up that way, even if they are sold out', () => {
    const categories = [category(7, [1]), category('BEST_SELLING_CATEGORY', [2])];
    const menu = { items, categories };
    expect(idsOf(viewOf(menu, { isBestSellingFirst: true }).categoryList)).toEqual(['BEST_SELLING_CATEGORY', 7]);
    expect(idsOf(viewOf(menu).categoryList)).toEqual([7, 'BEST_SELLING_CATEGORY']);
  });
});

describe('an open category', () => {
  test('sorts its dishes by availability, then by display sequence', () => {
    const dishes = [soldOut, later, {}, soldOut, later, {}].map((detail, index) =>
      dish(index + 1, detail, { display_sequence: 9 - index }),
    );
    const menu = { items: dishes, categories: [category(7, [1, 2, 3, 4, 5, 6])] };
    expect(idsOf(viewOf(menu).detailOf({ category_id: '7' }).categoryItems)).toEqual([6, 3, 5, 2, 4, 1]);
  });

  test('lists sections without available dishes last', () => {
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

  test('still lists the other dishes if a record is damaged', () => {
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

  test('has the price of its first variant in stock', () => {
    const item_variant_options = sizesOf(1, { price: 80, stock: 0 }, { price: 120 }, { price: 150 });
    expect(dishIn({ items: [sizedDish(1)], item_variant_options })).toMatchObject({
      price: 120,
      in_stock: true,
      first_in_stock_variant: { id: 101 },
    });
  });

  test.each([
    ["is missing if it is hidden, even if its variants aren't", hidden, [{}], undefined],
    ['is in stock even if one of its variants is hidden', {}, [hidden, {}], true],
    ['is missing if the ordering mode has none of its variants', {}, [{ restaurant_ordering_mode_id: 2 }], undefined],
    ['is sold out if all its variants are', {}, [soldOut, soldOut], false],
  ])('%s', (_, detail, sizes, inStock) => {
    expect(dishIn({ items: [sizedDish(1, detail)], item_variant_options: sizesOf(1, ...sizes) })?.in_stock).toBe(
      inStock,
    );
  });

  const addons = (min: number, ...stock: number[]): CachedMenu => ({
    // Some servers send numbers as strings.
    restaurant_addon_group: [{ id: 5, min_addons: String(min) as unknown as number }],
    restaurant_addon_group_choices: stock.map((one, index) => ({
      id: index,
      restaurant_addon_group_id: 5,
      display_sequence: -index,
      choice_ordering_mode_details: inMode({ stock: one }),
    })),
  });
  const link = [{ id: 9, restaurant_addon_group_id: '5' }];

  test.each([
    // A variant also counts as sold out if none of its add-ons are available, even if they are all optional. A dish
    // doesn't.
    ['is in stock with enough choices for a required add-on', addons(2, 1, 1, 0), true, true],
    ['is sold out with too few choices for a required add-on', addons(2, 1, 0, 0), false, false],
    ['is in stock even if an optional add-on is sold out', addons(0, 0, 0), true, false],
    ['is in stock even if the ordering mode has no choices for an add-on', addons(1), true, false],
  ])('%s', (_, menu, dishInStock, variantInStock) => {
    const own = dishIn({ ...menu, items: [dish(1, {}, { addon_groups: link })] });
    const options = sizesOf(1, {}).map((option) => ({ ...option, addon_links: link }));
    const sized = dishIn({ ...menu, items: [sizedDish(1)], item_variant_options: options });
    expect([own?.in_stock, sized?.variants[0]?.options[0]?.stock]).toEqual([dishInStock, variantInStock]);
  });

  test('lists add-on choices that are in stock before sold-out ones', () => {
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

  test.each<[string, number, MenuOffer[]]>([
    ['for all dishes', 90, [discount()]],
    ['for its category', 90, [discount({ offer_categories: [{ required_item_category_id: '7' }] })]],
    ['for another category', 100, [discount({ offer_categories: [{ required_item_category_id: 8 }] })]],
    ['that follows a hidden one', 90, [discount({ hidden: 1, percentage: 50 }), discount()]],
    ["that can't be combined with others", 100, [discount({ allow_offer_clubbing: 0 })]],
    ['that has ended', 100, [discount({ validate_from: '2024-05-01', validate_to: '2024-05-13' })]],
    ['that ends today', 90, [discount({ validate_from: '2024-05-01', validate_to: '2024-05-14' })]],
    ['of more than 100 percent', 0, [discount({ percentage: 150 })]],
  ])('with a price of 100 and a discount %s costs %i', (_, price, offers) => {
    expect(dishIn({ items: [dish(1)], offers })?.discounted_price).toBe(price);
  });

  test("gets its own category's discount wherever it is listed", () => {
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

  test('is sold as a best seller even if its own category is not available in the ordering mode', () => {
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

  test('is sold in pairs if an offer names the dish, its variant or its category', () => {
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

test('home leaves out dishes that are hidden, only for members or sold out in all sizes', () => {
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
  ['no dish is available more than 15 minutes before the outlet opens', '10:44', [1, 2], []],
  ['dishes are available from 15 minutes before the outlet opens', '10:45', [1, 2], [1, 2]],
  ['a dish that is served later than others is not available before its own hours', '17:50', [1, 3], [1]],
])('%s', (_, time, ids, open) => {
  // The outlet is open from 11:00 to 22:00. The second dish is served during the same hours, the third one from 18:00
  // to 22:00. Guests can order from 15 minutes before the outlet opens.
  const slots = (start_time: string) => [{ day_of_week: 1, start_time, end_time: '22:00:00' }];
  const own = (start: string) => ({ time_slots: slots(start), time_slot_setting: later.time_slot_setting });
  const items = [dish(1), dish(2, own('11:00:00')), dish(3, own('18:00:00'))];
  const view = viewOf(
    { items, categories: [category(7, [1, 2, 3])] },
    { now: at(time), tab: { ...tab, timeslots: slots('11:00:00') } },
  );
  expect(ids.filter((id) => view.findDish(id)?.currently_available)).toEqual(open);
});

describe('the menu view', () => {
  const menu = { items: [dish(1), dish(2, later)], categories: [category(7, [1, 2])] };

  test('stays the same until a dish becomes available or unavailable', () => {
    const atNoon = viewOf(menu);
    expect(viewOf(menu, { now: at('14:59'), tab: { ...tab, timeslots: [...(tab.timeslots ?? [])] } })).toBe(atNoon);
    const inTheAfternoon = viewOf(menu, { now: at('15:30') });
    expect(inTheAfternoon).not.toBe(atNoon);
    expect(inTheAfternoon.findDish(1)?.currently_available).toBeNull();
  });

  test.each([
    ['language', { languageId: 2 }],
    ['ordering mode', { tab: { ...tab, orderingModeId: 2 } }],
    ['set of hours', { tab: { ...tab, timeslots: dinner } }],
  ])('is rebuilt for another %s', (_, guest) => {
    expect(viewOf(menu, guest)).not.toBe(viewOf(menu));
  });
});

test('if a translation is sent twice, the last one is used', () => {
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
