import type { MenuItem, ModeDetail, VariantOption } from '../../../src/constants/records/menu.ts';
import { translations } from '../texts.ts';
import { addons } from './addons.ts';
import { categories, type PlacedDish, placedDishes } from './categories.ts';
import type { Dish } from './dishes.ts';
import { allergenId, badgeId, unitId } from './words.ts';

/** What the records of one outlet's menu have in common. */
export interface MenuContext {
  /** Ids of the outlet's ordering modes. */
  modes: number[];
  /** Returns the id under which the menu lists a picture. */
  pictureId: (picture: string) => number;
}

/** Repeats the details for each ordering mode, because they are the same in all of them. */
export const inModes = (modes: number[], detail: ModeDetail = {}): ModeDetail[] =>
  modes.map((mode) => ({ restaurant_ordering_mode_id: mode, stock: true, hidden: false, ...detail }));

export const pictureOf = ({ dish, category }: PlacedDish) =>
  `broad/${dish.picture.includes('/') ? dish.picture : `${category.background}/${dish.picture}`}`;

const companionsOf = ({ dish, category }: PlacedDish) =>
  (dish.goesWith ?? []).flatMap((name) =>
    categories
      .flatMap(placedDishes)
      .filter((other) => other.dish.name[0] === name && other.category !== category)
      .map(({ id }) => id),
  );

const detailOf = ({ dish, category }: PlacedDish, price = dish.price): ModeDetail => ({
  price,
  compare_price: price === dish.price ? (dish.wasPrice ?? 0) : 0,
  membership_price: (price === dish.price && dish.memberPrice) || null,
  packaging_charge: 10,
  stock: !dish.isSoldOut,
  hidden: Boolean(dish.isHidden),
  gst_slab: 5,
  quantity: dish.amount?.[0] ?? null,
  quantity_unit_id: dish.amount ? unitId(dish.amount[1]) : null,
  serves: dish.serves ?? null,
  serves_unit: null,
  calories: dish.calories ?? null,
  allergens: (dish.allergens ?? []).map((name) => ({ allergens_id: allergenId(name) })),
  time_slots: category.hours ? [{ day_of_week: 1, start_time: category.hours[0], end_time: category.hours[1] }] : [],
  next_available_time: null,
  time_slot_setting: category.hours ? 'same_time_slot_for_all_days' : null,
});

const addonLinks = (id: number, dish: Dish) =>
  (dish.addons ?? []).map((name, index) => ({
    id: id * 10 + index,
    restaurant_addon_group_id: addons[name].id,
    display_sequence: index + 1,
  }));

/** Leaves room for the ids of the options: those of group 20030 are 20031, 20032 and so on. */
const variantGroupId = (id: number) => id * 10;

export const itemOf = (placed: PlacedDish, { modes, pictureId }: MenuContext): MenuItem => {
  const { id, dish, sectionOrCategoryId } = placed;
  return {
    id,
    display_sequence: id,
    food_type: dish.food,
    show_agmark: true,
    image_id: pictureId(pictureOf(placed)),
    item_translations: translations({ title: dish.name, description: dish.about }),
    badge_links: (dish.badges ?? []).map((name) => ({ badge_id: badgeId(name) })),
    // If the dish has variants, its add-ons are listed with each variant.
    addon_groups: dish.choice ? [] : addonLinks(id, dish),
    variant_links: dish.choice
      ? [
          {
            id: variantGroupId(id),
            variant_group_translations: translations({ title: dish.choice.name }),
            show_agmark: dish.choice.options.some((option) => option.food),
            display_sequence: 1,
          },
        ]
      : [],
    upselling_items: companionsOf(placed),
    upselling_item: dish.isAddition ? 1 : 0,
    is_exclusive: dish.isForMembers ? 1 : 0,
    item_ordering_mode_details: inModes(modes, detailOf(placed)),
    categories: [{ category_id: sectionOrCategoryId, title: placed.category.name[0], parent_id: placed.category.id }],
  };
};

export const variantsOf = (placed: PlacedDish, { modes }: MenuContext): VariantOption[] =>
  (placed.dish.choice?.options ?? []).map((option, index) => ({
    id: variantGroupId(placed.id) + index + 1,
    item_variant_group_id: variantGroupId(placed.id),
    item_variant_option_translations: translations({ title: option.name }),
    image_id: null,
    food_type: option.food ?? placed.dish.food,
    display_sequence: index + 1,
    addon_links: addonLinks(variantGroupId(placed.id) + index + 1, placed.dish),
    is_exclusive: 0,
    membership_price: 0,
    item_variant_option_ordering_mode: inModes(modes, {
      ...detailOf(placed, option.price),
      stock: !option.isSoldOut && !placed.dish.isSoldOut,
    }),
  }));
