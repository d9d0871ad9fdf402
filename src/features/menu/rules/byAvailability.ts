import type { MenuItemView } from '@/constants/records/menuViews';

export const isAvailableNow = ({ in_stock, currently_available }: MenuItemView) =>
  Boolean(in_stock && currently_available);

/** Lists available dishes first, then those that are served later, then sold-out ones. */
export const byAvailability = (dishes: MenuItemView[]) => [
  ...dishes.filter(isAvailableNow),
  ...dishes.filter((dish) => dish.in_stock && !isAvailableNow(dish)),
  ...dishes.filter((dish) => !dish.in_stock),
];
