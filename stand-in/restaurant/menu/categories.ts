import { bowls } from './bowls.ts';
import { breakfast } from './breakfast.ts';
import { burgers } from './burgers.ts';
import { curries } from './curries.ts';
import { desserts } from './desserts.ts';
import type { Category, Dish } from './dishes.ts';
import { drinks } from './drinks.ts';
import { monsoon } from './monsoon.ts';
import { noodles } from './noodles.ts';
import { pizza } from './pizza.ts';
import { sides } from './sides.ts';
import { street } from './street.ts';
import { treats } from './treats.ts';

export const categories: Category[] = [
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

/** A dish with its id and its place in the menu. */
export interface PlacedDish {
  id: number;
  dish: Dish;
  category: Category;
  sectionOrCategoryId: number;
}

export const sectionId = (category: Category, index: number) => category.id * 10 + index + 1;

export const placedDishes = (category: Category): PlacedDish[] => {
  const own = category.dishes.map((dish) => ({ dish, sectionOrCategoryId: category.id }));
  const inSections = (category.sections ?? []).flatMap((section, index) =>
    section.dishes.map((dish) => ({ dish, sectionOrCategoryId: sectionId(category, index) })),
  );
  return [...inSections, ...own].map((entry, index) => ({ ...entry, category, id: category.id * 100 + index + 1 }));
};
