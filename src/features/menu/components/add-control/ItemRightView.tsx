import type { MenuItemView } from '@/constants/records/menuViews';
import { FoodAddControl } from './FoodAddControl';

/** The add control of dishes in categories and search results. */
export const ItemRightView = ({ foodItem }: { foodItem: MenuItemView }) => (
  <FoodAddControl card={{ foodItem, kind: 'dish' }} />
);
