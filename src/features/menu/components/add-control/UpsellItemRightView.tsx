import type { StyleProp, ViewStyle } from 'react-native';
import type { MenuItemView } from '@/constants/records/menuViews';
import { FoodAddControl } from './FoodAddControl';

interface UpsellItemRightViewProps {
  foodItem: MenuItemView;
  size: { width: number; height: number };
  style?: StyleProp<ViewStyle>;
}

/** On the cards of what is often ordered together with a dish. */
export const UpsellItemRightView = ({ foodItem, ...looks }: UpsellItemRightViewProps) => (
  <FoodAddControl place={{ foodItem, look: 'companion' }} {...looks} />
);
