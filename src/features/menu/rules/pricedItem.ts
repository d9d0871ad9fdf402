import type { AddToCartItem } from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import { unitPriceOf } from '@/features/cart/rules/unitPriceOf';
import type { PricedItem } from '@/store/slices/modals/itemModals';

/** The dish with the price that this guest pays. */
export const pricedItem = (foodItem: MenuItemView, isMember: boolean): PricedItem => ({
  ...foodItem,
  price: unitPriceOf(foodItem, 0, isMember),
});

/** Adds the title in the guest's language, which the cart needs. */
export const cartItemOf = (item: PricedItem, languageId: number): AddToCartItem => ({
  ...item,
  title: item.translation[languageId]?.title ?? '',
});
