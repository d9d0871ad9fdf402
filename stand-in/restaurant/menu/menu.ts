import type { AddonChoice, CachedMenu, MenuCategory, MenuSubCategory } from '../../../src/constants/records/menu.ts';
import { club } from '../club.ts';
import { translations } from '../texts.ts';
import { addons } from './addons.ts';
import { categories, type PlacedDish, placedDishes, sectionId } from './categories.ts';
import type { BadgeName, Category } from './dishes.ts';
import { inModes, itemOf, type MenuContext, pictureOf, variantsOf } from './items.ts';
import { bogoOffer, categoryDiscount, pairOffer } from './pairOffers.ts';
import { treats } from './treats.ts';
import { allergens, badges, units } from './words.ts';

const tilePictureOf = (category: Category) => `wide/${category.background}/${category.picture}`;

const linksTo = (dishes: PlacedDish[], sectionOrCategoryId: number) =>
  dishes
    .filter((placed) => placed.sectionOrCategoryId === sectionOrCategoryId)
    .map((placed) => ({ item_id: placed.id, category_id: sectionOrCategoryId }));

const shownCategory = { hidden_for_outlet: 0, hidden_for_restaurant: 0, is_exclusive: 0 } as const;

const themeOf = ({ hasLargePictures }: Category) => (hasLargePictures ? 'full_size_image' : 'square_image');

const lovedPicture = 'wide/honey/waffle';

const bestSellers = (dishes: PlacedDish[], { modes, pictureId }: MenuContext): MenuCategory => ({
  ...shownCategory,
  id: 'BEST_SELLING_CATEGORY',
  parent_id: null,
  category_item_links: dishes.map((placed) => ({ item_id: placed.id, category_id: placed.sectionOrCategoryId })),
  category_translations: translations({ title: ['Much loved', 'सबके पसंदीदा', 'સૌની મનપસંદ'] }),
  category_image_id: pictureId(lovedPicture),
  theme: 'square_image',
  display_sequence: 0,
  is_best_selling: true,
  ordering_modes: inModes(modes),
});

const categoryOf = (
  category: Category,
  displaySequence: number,
  dishes: PlacedDish[],
  { modes, pictureId }: MenuContext,
): MenuCategory => ({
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
  theme: themeOf(category),
  display_sequence: displaySequence,
  ordering_modes: inModes(modes),
});

const sectionsOf = (category: Category, dishes: PlacedDish[], { modes }: MenuContext): MenuSubCategory[] =>
  (category.sections ?? []).map((section, index) => ({
    ...shownCategory,
    hidden_at_outlet_level: 0,
    hidden_at_restaurant_level: 0,
    id: sectionId(category, index),
    parent_id: category.id,
    category_item_links: linksTo(dishes, sectionId(category, index)),
    category_translations: translations({ title: section.name }),
    category_image_id: null,
    theme: themeOf(category),
    display_sequence: index + 1,
    ordering_modes: inModes(modes),
  }));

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
  const served = categories.filter(({ outlets }) => outlets?.includes(outletId) ?? true);
  const dishes = served.flatMap(placedDishes);
  const withBadge = (badge: BadgeName) => dishes.filter(({ dish }) => dish.badges?.includes(badge));
  const pictures = [...new Set([lovedPicture, ...served.map(tilePictureOf), ...dishes.map(pictureOf)])];
  const context: MenuContext = { modes, pictureId: (picture) => pictures.indexOf(picture) + 1 };
  const itemsOf = (selected: PlacedDish[]) => selected.map((dish) => itemOf(dish, context));

  return {
    items: itemsOf(dishes),
    categories: [
      bestSellers(withBadge('loved'), context),
      ...served.map((category, index) => categoryOf(category, index + 1, dishes, context)),
    ],
    sub_categories: served.flatMap((category) => sectionsOf(category, dishes, context)),
    item_variant_options: dishes.flatMap((dish) => variantsOf(dish, context)),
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
          ? [pairOffer(inModes(modes), { itemId: id, from: sectionOrCategoryId, to: dish.partnersFrom })]
          : [],
      ),
      bogoOffer(inModes(modes), treats.id),
      ...served.flatMap(({ id, discount }) => (discount ? [categoryDiscount(inModes(modes), id, discount)] : [])),
    ],
    images: pictures.map((name, index) => ({ id: index + 1, image_url: `/pictures/${name}.svg` })),
    badges,
    allergens,
    quantity_units: units,
    featured_items: itemsOf(withBadge('chef')),
    best_selling_items: itemsOf(withBadge('loved')),
    club_membership: club.club_membership ?? null,
  };
};
