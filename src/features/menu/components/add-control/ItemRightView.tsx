import type { MenuItemView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { FoodAddControl } from './FoodAddControl';

/** On the cards of a category and of the search. */
export const ItemRightView = ({ foodItem, categoryId }: { foodItem: MenuItemView; categoryId?: ServerId }) => (
  <FoodAddControl place={{ foodItem, categoryId, look: 'dish' }} />
);
