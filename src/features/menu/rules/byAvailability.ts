import type { MenuItemView } from '@/constants/records/menuViews';

export const isAvailableNow = ({ in_stock, currently_available }: MenuItemView) =>
  Boolean(in_stock && currently_available);

/** What can be had now, then what comes later, then what is sold out. */
export const byAvailability = (dishes: MenuItemView[]) => [
  ...dishes.filter(isAvailableNow),
  ...dishes.filter((dish) => dish.in_stock && !isAvailableNow(dish)),
  ...dishes.filter((dish) => !dish.in_stock),
];
