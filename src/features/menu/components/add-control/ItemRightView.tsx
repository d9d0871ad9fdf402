import type { MenuItemView } from '@/constants/records/menuViews';
import { FoodAddControl } from './FoodAddControl';

/** On the cards of a category and of the search. */
export const ItemRightView = ({ foodItem }: { foodItem: MenuItemView }) => (
  <FoodAddControl place={{ foodItem, look: 'dish' }} />
);
