import type { GroundName } from '../../pictures.ts';
import type { Texts } from '../texts.ts';

export type FoodType = 'vegetarian' | 'non-vegetarian' | 'egg';
export type AllergenName = 'gluten' | 'milk' | 'nuts' | 'egg' | 'soy' | 'seafood';
export type BadgeName = 'chef' | 'spicy' | 'new' | 'loved';
export type AddonName = 'spice' | 'burgerExtras' | 'toppings' | 'dips' | 'rice' | 'milk' | 'sprinkles';

export interface Option {
  name: Texts;
  price: number;
  isSoldOut?: boolean;
  food?: FoodType;
}

export interface Dish {
  /** Its food in the pictures, as often as it shall be seen (`burger+burger`), on a ground of its own (`leaf/burger`). */
  picture: string;
  price: number;
  food: FoodType;
  name: Texts;
  about: Texts;
  wasPrice?: number;
  memberPrice?: number;
  isForMembers?: boolean;
  isSoldOut?: boolean;
  /** The restaurant has taken it off its menu for the time being. */
  isHidden?: boolean;
  /** One choice that sets the price, such as the size. */
  choice?: { name: Texts; options: Option[] };
  addons?: AddonName[];
  badges?: BadgeName[];
  allergens?: AllergenName[];
  calories?: number;
  serves?: number;
  amount?: [quantity: number, unit: 'g' | 'ml' | 'pieces'];
  /** The English names of dishes that other guests order with it. */
  goesWith?: string[];
  /** The category from which its partner comes: it is sold in pairs only. */
  partnersFrom?: number;
  /** Offered as an addition in the cart. */
  isAddition?: boolean;
}

export interface Section {
  name: Texts;
  dishes: Dish[];
}

export interface Category extends Section {
  id: number;
  /** Stands below its name. */
  about?: Texts;
  picture: string;
  /** What its dishes lie on. */
  ground: GroundName;
  hasLargePictures?: boolean;
  sections?: Section[];
  /** Only a banner or a link leads to it. */
  isHidden?: boolean;
  /** Percent off all that stands in it outside of its sections. */
  discount?: number;
  /** "HH:mm:ss" from and to, when its dishes are served. */
  hours?: [start: string, end: string];
  /** Outlets that sell it; all of them if not said. */
  outlets?: number[];
}

type More = Omit<Dish, 'picture' | 'price' | 'food' | 'name' | 'about'>;

const maker =
  (food: FoodType) =>
  (picture: string, price: number, name: Texts, about: Texts, more: More = {}): Dish => ({
    picture,
    price,
    food,
    name,
    about,
    ...more,
  });

export const veg = maker('vegetarian');
export const meat = maker('non-vegetarian');
export const egg = maker('egg');

const sizeNames: Texts[] = [
  ['Small', 'छोटा', 'નાનું'],
  ['Medium', 'मध्यम', 'મધ્યમ'],
  ['Large', 'बड़ा', 'મોટું'],
];

/** A choice of sizes, from the smallest price on. */
export const sizes = (...prices: number[]): Dish['choice'] => ({
  name: ['Size', 'साइज़', 'સાઇઝ'],
  options: prices.map((price, place) => ({ name: sizeNames[place] ?? ['', '', ''], price })),
});
