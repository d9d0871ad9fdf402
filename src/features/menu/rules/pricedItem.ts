import type { AddToCartItem } from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import { priceUnit } from '@/features/cart/rules/priceUnit';
import type { PricedItem } from '@/store/slices/modals/itemModals';

/** The dish with the price that this guest pays. */
export const pricedItem = (foodItem: MenuItemView, isMember: boolean): PricedItem => ({
  ...foodItem,
  price: priceUnit(foodItem, 0, isMember),
});

/** Adds the title in the guest's language, which the cart needs. */
export const cartItemOf = (item: PricedItem, languageId: number): AddToCartItem => ({
  ...item,
  title: item.translation[languageId]?.title ?? '',
});
