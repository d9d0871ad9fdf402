import type {
  AddonChoice,
  CachedMenu,
  MenuCategory,
  MenuItem,
  MenuSubCategory,
  ModeDetail,
  VariantOption,
} from '../../../src/constants/records/menu.ts';
import { club } from '../club.ts';
import { translations } from '../texts.ts';
import { addons } from './addons.ts';
import { bowls } from './bowls.ts';
import { breakfast } from './breakfast.ts';
import { burgers } from './burgers.ts';
import { curries } from './curries.ts';
import { desserts } from './desserts.ts';
import type { BadgeName, Category, Dish } from './dishes.ts';
import { drinks } from './drinks.ts';
import { monsoon } from './monsoon.ts';
import { noodles } from './noodles.ts';
import { pizza } from './pizza.ts';
import { sides } from './sides.ts';
import { bogoOffer, categoryDiscount, pairOffer } from './pairOffers.ts';
import { street } from './street.ts';
import { treats } from './treats.ts';
import { allergenId, allergens, badgeId, badges, unitId, units } from './words.ts';

const categories: Category[] = [
  burgers,
  pizza,
  curries,
  street,
  noodles,
  bowls,
  breakfast,
  sides,
  desserts,
  treats,
  drinks,
  monsoon,
];

interface Placed {
  id: number;
  dish: Dish;
  category: Category;
  sectionOrCategoryId: number;
}

const pictureOf = ({ dish, category }: Placed) =>
  `broad/${dish.picture.includes('/') ? dish.picture : `${category.background}/${dish.picture}`}`;
const tilePictureOf = (category: Category) => `wide/${category.background}/${category.picture}`;

const sectionId = (category: Category, index: number) => category.id * 10 + index + 1;

const placedDishes = (category: Category): Placed[] => {
  const own = category.dishes.map((dish) => ({ dish, sectionOrCategoryId: category.id }));
  const inSections = (category.sections ?? []).flatMap((section, index) =>
    section.dishes.map((dish) => ({ dish, sectionOrCategoryId: sectionId(category, index) })),
  );
  return [...inSections, ...own].map((entry, index) => ({ ...entry, category, id: category.id * 100 + index + 1 }));
};

const companionsOf = ({ dish, category }: Placed) =>
  (dish.goesWith ?? []).flatMap((name) =>
    categories
      .flatMap(placedDishes)
      .filter((other) => other.dish.name[0] === name && other.category !== category)
      .map(({ id }) => id),
  );

const isServed = (outletId: number) => (category: Category) => category.outlets?.includes(outletId) ?? true;

/** Repeats the details for each ordering mode, because they are the same in all of them. */
const inModes = (modes: number[], detail: ModeDetail): ModeDetail[] =>
  modes.map((mode) => ({ restaurant_ordering_mode_id: mode, stock: true, hidden: false, ...detail }));

const detailOf = ({ dish, category }: Placed, price = dish.price): ModeDetail => ({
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

const itemOf = (placed: Placed, modes: number[], pictureId: (picture: string) => number): MenuItem => {
  const { id, dish, sectionOrCategoryId } = placed;
  return {
    id,
    display_sequence: id,
    food_type: dish.food,
    show_agmark: true,
    image_id: pictureId(pictureOf(placed)),
    item_translations: translations({ title: dish.name, description: dish.about }),
    badge_links: (dish.badges ?? []).map((name) => ({ badge_id: badgeId(name) })),
    // If the dish has variants, the add-ons belong to those.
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

const optionsOf = (placed: Placed, modes: number[]): VariantOption[] =>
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

const linksTo = (dishes: Placed[], sectionOrCategoryId: number) =>
  dishes
    .filter((placed) => placed.sectionOrCategoryId === sectionOrCategoryId)
    .map((placed) => ({ item_id: placed.id, category_id: sectionOrCategoryId }));

const shownCategory = { hidden_for_outlet: 0, hidden_for_restaurant: 0, is_exclusive: 0 } as const;

const lovedPicture = 'wide/honey/waffle';

const bestSellers = (dishes: Placed[], modes: number[], pictureId: (picture: string) => number): MenuCategory => ({
  ...shownCategory,
  id: 'BEST_SELLING_CATEGORY',
  parent_id: null,
  category_item_links: dishes.map((placed) => ({ item_id: placed.id, category_id: placed.sectionOrCategoryId })),
  category_translations: translations({ title: ['Much loved', 'सबके पसंदीदा', 'સૌની મનપસંદ'] }),
  category_image_id: pictureId(lovedPicture),
  theme: 'square_image',
  display_sequence: 0,
  is_best_selling: true,
  ordering_modes: inModes(modes, {}),
});

const choicesIn = (modes: number[]): AddonChoice[] =>
  Object.values(addons).flatMap((group) =>
    group.choices.map((choice, index) => ({
      id: group.id * 10 + index + 1,
      restaurant_addon_group_id: group.id,
      addon_choice_translations: translations({ name: choice.name }),
      display_sequence: index + 1,
      food_type: choice.food ?? 'vegetarian',
      image_id: null,
      is_exclusive: 0,
      membership_price: 0,
      choice_ordering_mode_details: inModes(modes, { price: choice.price, compare_price: 0, stock: !choice.isSoldOut }),
    })),
  );

/** Builds the menu of an outlet. `modes` are the ids of its ordering modes. */
export const menuOf = (outletId: number, modes: number[]): CachedMenu => {
  const served = categories.filter(isServed(outletId));
  const dishes = served.flatMap(placedDishes);
  const pictures = [lovedPicture, ...served.map(tilePictureOf), ...dishes.map(pictureOf)];
  const pictureNames = [...new Set(pictures)];
  const pictureId = (picture: string) => pictureNames.indexOf(picture) + 1;
  const withBadge = (badge: BadgeName) => dishes.filter(({ dish }) => dish.badges?.includes(badge));
  const items = (from: Placed[]) => from.map((placed) => itemOf(placed, modes, pictureId));

  const categoryOf = (category: Category, index: number): MenuCategory => ({
    ...shownCategory,
    hidden_for_outlet: category.isHidden ? 1 : 0,
    id: category.id,
    parent_id: null,
    category_item_links: linksTo(dishes, category.id),
    category_translations: translations({
      title: category.name,
      ...(category.about && { description: category.about }),
    }),
    category_image_id: pictureId(tilePictureOf(category)),
    theme: category.hasLargePictures ? 'full_size_image' : 'square_image',
    display_sequence: index + 1,
    ordering_modes: inModes(modes, {}),
  });
  const sectionsOf = (category: Category): MenuSubCategory[] =>
    (category.sections ?? []).map((section, index) => ({
      ...shownCategory,
      hidden_at_outlet_level: 0,
      hidden_at_restaurant_level: 0,
      id: sectionId(category, index),
      parent_id: category.id,
      category_item_links: linksTo(dishes, sectionId(category, index)),
      category_translations: translations({ title: section.name }),
      category_image_id: null,
      theme: category.hasLargePictures ? 'full_size_image' : 'square_image',
      display_sequence: index + 1,
      ordering_modes: inModes(modes, {}),
    }));

  return {
    items: items(dishes),
    categories: [bestSellers(withBadge('loved'), modes, pictureId), ...served.map(categoryOf)],
    sub_categories: served.flatMap(sectionsOf),
    item_variant_options: dishes.flatMap((placed) => optionsOf(placed, modes)),
    restaurant_addon_group: Object.values(addons).map(({ id, name, min, max }) => ({
      id,
      addon_group_translations: translations({ group_name: name }),
      min_addons: min,
      max_addons: max,
      show_agmark: true,
    })),
    restaurant_addon_group_choices: choicesIn(modes),
    offers: [
      ...dishes.flatMap(({ dish, id, sectionOrCategoryId }) =>
        dish.partnersFrom
          ? [pairOffer(inModes(modes, {}), { itemId: id, from: sectionOrCategoryId, to: dish.partnersFrom })]
          : [],
      ),
      bogoOffer(inModes(modes, {}), treats.id),
      ...served.flatMap(({ id, discount }) => (discount ? [categoryDiscount(inModes(modes, {}), id, discount)] : [])),
    ],
    images: pictureNames.map((name, index) => ({ id: index + 1, image_url: `/pictures/${name}.svg` })),
    badges,
    allergens,
    quantity_units: units,
    featured_items: items(withBadge('chef')),
    best_selling_items: items(withBadge('loved')),
    club_membership: club.club_membership ?? null,
  };
};
