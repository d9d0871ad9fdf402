import type { MenuAllergen, MenuBadge, QuantityUnit } from '../../../src/constants/records/menu.ts';
import { type Texts, translations } from '../texts.ts';
import type { AllergenName, BadgeName, Dish } from './dishes.ts';

type Unit = NonNullable<Dish['amount']>[1];

const badgeNames: Record<BadgeName, Texts> = {
  chef: ["Chef's pick", 'शेफ़ की पसंद', 'શેફની પસંદ'],
  spicy: ['Spicy', 'तीखा', 'તીખું'],
  new: ['New', 'नया', 'નવું'],
  loved: ['Much loved', 'सबका पसंदीदा', 'સૌની મનપસંદ'],
};
const allergenNames: Record<AllergenName, Texts> = {
  gluten: ['Gluten', 'ग्लूटेन', 'ગ્લુટેન'],
  milk: ['Milk', 'दूध', 'દૂધ'],
  nuts: ['Nuts', 'मेवे', 'સૂકો મેવો'],
  egg: ['Egg', 'अंडा', 'ઈંડું'],
  soy: ['Soy', 'सोया', 'સોયા'],
  seafood: ['Seafood', 'सीफ़ूड', 'સીફૂડ'],
};
const unitNames: Record<Unit, Texts> = {
  g: ['g', 'ग्राम', 'ગ્રામ'],
  ml: ['ml', 'मिली', 'મિલી'],
  pieces: ['pieces', 'टुकड़े', 'ટુકડા'],
};

const idIn = (names: object, name: string) => Object.keys(names).indexOf(name) + 1;
export const badgeId = (name: BadgeName) => idIn(badgeNames, name);
export const allergenId = (name: AllergenName) => idIn(allergenNames, name);
export const unitId = (name: Unit) => idIn(unitNames, name);

const badgeColours: Record<BadgeName, string> = {
  chef: '#2F5D50',
  spicy: '#C2410C',
  new: '#3B5BA5',
  loved: '#B3261E',
};

export const badges: MenuBadge[] = Object.entries(badgeNames).map(([badge, name], index) => ({
  id: index + 1,
  color: badgeColours[badge as BadgeName],
  badge_translations: translations({ display_name: name }),
}));
export const allergens: MenuAllergen[] = Object.values(allergenNames).map((name, index) => ({
  id: index + 1,
  translations: translations({ display_name: name }),
}));
export const units: QuantityUnit[] = Object.values(unitNames).map((name, index) => ({
  id: index + 1,
  quantity_unit_translations: translations({ display_name: name }),
}));
