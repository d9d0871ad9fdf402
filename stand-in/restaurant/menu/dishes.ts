import type { BackgroundName } from '../../pictures.ts';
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
  /** One to three foods from `pictures.ts`, such as `burger+fries`. `leaf/burger` also sets the background. */
  picture: string;
  price: number;
  food: FoodType;
  name: Texts;
  about: Texts;
  wasPrice?: number;
  memberPrice?: number;
  isForMembers?: boolean;
  isSoldOut?: boolean;
  /** Temporarily off the menu. */
  isHidden?: boolean;
  /** A choice that sets the price, such as the size. */
  choice?: { name: Texts; options: Option[] };
  addons?: AddonName[];
  badges?: BadgeName[];
  allergens?: AllergenName[];
  calories?: number;
  serves?: number;
  amount?: [quantity: number, unit: 'g' | 'ml' | 'pieces'];
  /** English names of dishes from other categories that the app suggests with this one. */
  goesWith?: string[];
  /** Id of the category to choose a second dish from. Set if the dish isn't sold alone. */
  partnersFrom?: number;
  /** Suggested on the cart screen. */
  isAddition?: boolean;
}

export interface Section {
  name: Texts;
  dishes: Dish[];
}

export interface Category extends Section {
  id: number;
  /** Shown below the category's name. */
  about?: Texts;
  picture: string;
  /** For the category's picture, and for dishes that don't set their own background. */
  background: BackgroundName;
  hasLargePictures?: boolean;
  sections?: Section[];
  /** Can only be opened from a banner or a link. */
  isHidden?: boolean;
  /** Discount in percent. Dishes in sections are excluded. */
  discount?: number;
  /** When the category is served, as "HH:mm:ss". */
  hours?: [start: string, end: string];
  /** Ids of the outlets that have this category. Defaults to all. */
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

/** Takes up to three prices, for the small, medium and large size. */
export const sizes = (...prices: number[]): Dish['choice'] => ({
  name: ['Size', 'साइज़', 'સાઇઝ'],
  options: prices.map((price, index) => ({ name: sizeNames[index] ?? ['', '', ''], price })),
});
