import type { StyleProp, ViewStyle } from 'react-native';
import type { MenuItemView } from '@/constants/records/menuViews';
import { FoodAddControl } from './FoodAddControl';

interface UpsellItemRightViewProps {
  foodItem: MenuItemView;
  size: { width: number; height: number };
  style?: StyleProp<ViewStyle>;
}

/** The add control of dishes that are suggested together with another one. */
export const UpsellItemRightView = ({ foodItem, ...layout }: UpsellItemRightViewProps) => (
  <FoodAddControl card={{ foodItem, kind: 'companion' }} {...layout} />
);
