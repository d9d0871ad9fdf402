import { CONTAINS_EGG, NON_VEGETARIAN, VEGETARIAN } from '@/constants/appConstants';
import { FoodTypeMarker } from '@/ui/items/FoodTypeMarker';

export const DishMark = ({ type }: { type?: string | null }) => (
  <FoodTypeMarker
    isVegetarian={type === VEGETARIAN}
    isNotVegetarian={type === NON_VEGETARIAN}
    isContainsEgg={type === CONTAINS_EGG}
    style={{ width: 12, height: 12, borderWidth: 1.5, borderRadius: 3 }}
    tintStyle={{ tintHeight: 5, tintWidth: 5 }}
  />
);
