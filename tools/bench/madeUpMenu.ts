import type {
  CachedMenu,
  MenuItem,
  ModeDetail,
  TranslationEntry,
  VariantOption,
} from '../../src/constants/records/menu.ts';

const LANGUAGES = [1, 2, 3];
const MODES = [1, 2, 3];

const styles = [
  'Smoky',
  'Golden',
  'Midnight',
  'Garden',
  'Fiery',
  'Old City',
  'Honey',
  'Wok-Tossed',
  'Saffron',
  'Crisp',
];
const ingredients = ['Paneer', 'Chicken', 'Mushroom', 'Lamb', 'Tomato', 'Lentil', 'Prawn', 'Pumpkin', 'Egg'];
const kinds = ['Burger', 'Pizza', 'Curry', 'Bowl', 'Roll', 'Salad', 'Noodles'];

const pick = (words: string[], index: number) => words[index % words.length];

/** Dishes have the same name in every language. */
export const dishName = (id: number) =>
  `${pick(styles, id)} ${pick(ingredients, Math.floor(id / 10))} ${pick(kinds, Math.floor(id / 90))}`;

const texts = (names: { [name: string]: string }): TranslationEntry[] =>
  LANGUAGES.flatMap((language_id) =>
    Object.entries(names).map(([module_field_name, translation_value]) => ({
      language_id,
      module_field_name,
      translation_value,
    })),
  );

/** Fills in every field, as the server does. */
const modeDetails = (price: number, hours: ModeDetail['time_slots'] = []): ModeDetail[] =>
  MODES.map((restaurant_ordering_mode_id) => ({
    restaurant_ordering_mode_id,
    price,
    compare_price: 0,
    membership_price: price - 10,
    packaging_charge: 10,
    stock: 1,
    hidden: 0,
    gst_slab: 5,
    quantity: 250,
    quantity_unit_id: 1,
    serves: 1,
    serves_unit: 'person',
    calories: 420,
    allergens: [{ allergens_id: 1 }, { allergens_id: 2 }],
    time_slots: hours?.map((slot) => ({ ...slot })),
    next_available_time: null,
    time_slot_setting: hours?.length ? 'same_time_slot_for_all_days' : null,
  }));

const allDay = [{ day_of_week: 1, start_time: '00:00:00', end_time: '23:59:00' }];

/** Every third dish has sizes, and every second one has add-ons. */
const dish = (id: number): MenuItem => ({
  id,
  display_sequence: id,
  food_type: id % 3 ? 'vegetarian' : 'non-vegetarian',
  show_agmark: 1,
  image_id: (id % 200) + 1,
  item_translations: texts({
    title: dishName(id),
    description: `${dishName(id + 7)} with herbs from the garden, served warm and made fresh for you.`,
  }),
  badge_links: id % 5 ? [] : [{ badge_id: 1 }],
  addon_groups: id % 2 ? [{ id, restaurant_addon_group_id: (id % 20) + 1, display_sequence: 1 }] : [],
  variant_links: id % 3 ? [] : [{ id, variant_group_translations: texts({ title: 'Size' }), display_sequence: 1 }],
  upselling_items: [],
  upselling_item: 0,
  is_exclusive: 0,
  item_ordering_mode_details: modeDetails(100 + (id % 300), id % 4 ? [] : allDay),
});

const sizes = (id: number): VariantOption[] =>
  ['Small', 'Medium', 'Large'].map((title, index) => ({
    id: id * 10 + index,
    item_variant_group_id: id,
    item_variant_option_translations: texts({ title }),
    image_id: null,
    food_type: 'vegetarian',
    display_sequence: index,
    addon_links: [],
    is_exclusive: 0,
    membership_price: 0,
    item_variant_option_ordering_mode: modeDetails(100 + (id % 300) + index * 80),
  }));

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

/** Creates a menu with `dishCount` dishes in the server's format. */
export const madeUpMenu = (dishCount: number, dishesInCategory = 40): CachedMenu => {
  const ids = numbers(dishCount);
  return {
    items: ids.map(dish),
    item_variant_options: ids.filter((id) => id % 3 === 0).flatMap(sizes),
    categories: numbers(Math.ceil(dishCount / dishesInCategory)).map((category) => ({
      id: category,
      parent_id: null,
      category_item_links: ids
        .slice((category - 1) * dishesInCategory, category * dishesInCategory)
        .map((item_id) => ({ id: item_id, item_id, category_id: category })),
      category_translations: texts({ title: `Category ${category}` }),
      category_image_id: category,
      theme: 'square_image',
      display_sequence: category,
      hidden_for_outlet: 0,
      hidden_for_restaurant: 0,
      ordering_modes: modeDetails(0),
    })),
    sub_categories: [],
    restaurant_addon_group: numbers(20).map((id) => ({
      id,
      addon_group_translations: texts({ group_name: `Extras ${id}` }),
      min_addons: 0,
      max_addons: 3,
    })),
    restaurant_addon_group_choices: numbers(100).map((id) => ({
      id,
      restaurant_addon_group_id: (id % 20) + 1,
      addon_choice_translations: texts({ name: `Extra ${id}` }),
      display_sequence: id,
      food_type: 'vegetarian',
      choice_ordering_mode_details: modeDetails(20),
    })),
    images: numbers(200).map((id) => ({ id, image_url: `/pictures/${id}.webp` })),
    badges: [{ id: 1, badge_translations: texts({ display_name: 'New' }) }],
    allergens: numbers(6).map((id) => ({ id, translations: texts({ display_name: `Allergen ${id}` }) })),
    quantity_units: [{ id: 1, quantity_unit_translations: texts({ display_name: 'g' }) }],
    offers: [],
    featured_items: [],
    best_selling_items: [],
  };
};
