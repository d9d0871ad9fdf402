import { omit } from 'es-toolkit/object/omit';
import type { AddToCartItem, CartItemCustomization, CartItemEntry } from '@/constants/records/cart';
import type { ServerId } from '@/constants/records/values';
import { topCategoryIdOf } from '@/constants/topCategoryIdOf';
import { calculateAddonAmount } from '@/features/customisation/rules/addonChoices';
import { formateCustomization } from './checkIsCustomizationExits';
import { recalculateEntry } from './recalculateEntry';
import { unitPriceOf } from './unitPriceOf';

export const cartKeyOf = (itemId: ServerId) => ` ${String(itemId).trim()}`;

const partnersOf = ({ children }: AddToCartItem, isMember: boolean) =>
  children && {
    children: { [cartKeyOf(children.id)]: formateNewItem({ item: children, userHasMembership: isMember }) },
  };

const formateNewCustomization = (
  item: AddToCartItem,
  chosen: CartItemCustomization,
  isMember: boolean,
): CartItemCustomization => {
  const price = item.amount ?? unitPriceOf(item, calculateAddonAmount(chosen), isMember);
  const free = chosen.promotional_quantity ?? 0;
  return {
    // If the customisation was taken from the cart, its paired dishes belong to the units there.
    ...omit(formateCustomization(chosen), ['children']),
    ...(item.variant_information && { variant_information: item.variant_information }),
    addon_information: {
      amount_without_discount: item.amount_without_discount,
      quantity: free ? 0 : 1,
      total_amount: price,
      total_price_with_addon: price,
      promotional_quantity: free,
      cart_item_id: chosen.cart_item_id,
      membership_price: chosen.membership_price ?? null,
    },
    ...partnersOf(item, isMember),
  };
};

interface NewItem {
  item: AddToCartItem;
  userHasMembership?: boolean;
}

/** A cart entry with one unit of a dish. */
export const formateNewItem = ({ item, userHasMembership = false }: NewItem): CartItemEntry => {
  const { customizations: chosen, children: partner, categories, category = categories?.[0] } = item;
  const isCustomisable = item.addon_groups?.length || item.variants?.length || item.itemCustomisations;
  const entry: CartItemEntry = {
    title: item.title ?? '',
    price: item.price,
    membership_price: Number(item.membership_price) ? (item.membership_price ?? null) : null,
    quantity: chosen ? 0 : 1,
    total_amount: 0,
    total_quantity: 0,
    food_type: item.food_type,
    discounted_price: item.discounted_price,
    compare_price: item.compare_price,
    show_agmark: item.show_agmark,
    orderingModeData: item.orderingModeData,
    ordering_modes: item.ordering_modes,
    itemCategory: category,
    category: partner ? topCategoryIdOf(partner.category) : categories?.[0]?.category_id,
    translation: item.translation,
    cart_item_id: item.cart_item_id,
    ...(isCustomisable && { itemCustomisations: true }),
    ...(chosen
      ? {
          customizations: [formateNewCustomization(item, chosen, userHasMembership)],
          lastCustomizationIndex: 0,
          defaultAddonPrice: item.defaultAddonPrice,
        }
      : {
          ...(item.promotional_quantity && { promotional_quantity: item.promotional_quantity }),
          ...partnersOf(item, userHasMembership),
        }),
  };
  return recalculateEntry(entry, userHasMembership) ?? entry;
};
