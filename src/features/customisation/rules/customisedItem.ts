import { getPriceToLineThough, type PriceRecord } from '@/constants/prices';
import type { CartItemCustomization, VariantInformation } from '@/constants/records/cart';
import type { VariantGroupView } from '@/constants/records/menu';
import type { MenuItemView, VariantOptionView } from '@/constants/records/menuViews';
import { unitPriceOf } from '@/features/cart/rules/unitPriceOf';
import type { PricedItem } from '@/store/slices/modals/itemModals';
import { calculateAddonAmount } from './addonChoices';
import { editedCustomization } from './cartEditDefaults';
import type { Customisation } from './customisation';

/** The menu's prices. Doesn't use the `price` field of the dish, because that may already be what this guest pays. */
export const listPricesOf = ({
  orderingModeData,
  discounted_price,
}: Pick<MenuItemView | VariantOptionView, 'orderingModeData' | 'discounted_price'>): PriceRecord => ({
  price: orderingModeData.price,
  compare_price: orderingModeData.compare_price,
  membership_price: orderingModeData.membership_price,
  discounted_price,
});

/** What one unit costs. `price` leaves out the add-ons. `amount` and `amount_without_discount` include them. */
export const customisedPrices = (
  { item, selectedVariant, selectedAddOnsByGroup }: Customisation,
  isMember: boolean,
) => {
  const prices = listPricesOf(selectedVariant ?? item);
  const addons = calculateAddonAmount(selectedAddOnsByGroup);
  const struckPrice = getPriceToLineThough({ ...prices, userHasMembership: isMember });
  const amount = unitPriceOf(prices, addons, isMember);
  return {
    price: unitPriceOf(prices, 0, isMember),
    amount,
    amount_without_discount: struckPrice === undefined ? amount : unitPriceOf({ price: struckPrice }, addons),
  };
};

const variantInformation = (
  variant: VariantOptionView,
  group: VariantGroupView<VariantOptionView> | undefined,
  languageId: number,
): VariantInformation => ({
  orderingModeData: variant.orderingModeData,
  ordering_modes: variant.ordering_modes,
  translation: variant.translation,
  variantGroupTranslation: group?.translation,
  secondary_category_id: variant.secondary_category_id,
  variant_group_id: group?.id ?? '',
  variant_group_title: group?.translation[languageId]?.title ?? '',
  variant_id: variant.id,
  compare_price: variant.compare_price,
  discounted_price: variant.discounted_price,
  price: variant.price,
  membership_price: variant.orderingModeData.membership_price,
  title: variant.translation[languageId]?.title ?? '',
  description: variant.translation[languageId]?.description,
});

/** Tells the server which cart line is being changed. Empty for a new dish. */
const referenceToLine = ({ item }: Customisation) => {
  if (!item.isCartItemUpdate) return {};
  const line = editedCustomization(item)?.addon_information;
  return {
    ...(item.isPromotionalUpdate && {
      promotional_quantity: line?.promotional_quantity || item.promotional_quantity,
    }),
    cart_item_id: line?.cart_item_id ?? item.cartItem?.cart_item_id,
  };
};

const choicesOf = (
  { selectedAddOnsByGroup, selectedVariant, selectedVariantGroup }: Customisation,
  languageId: number,
): CartItemCustomization | undefined => {
  if (Object.keys(selectedAddOnsByGroup).length === 0 && !selectedVariant) return undefined;
  return {
    ...selectedAddOnsByGroup,
    ...(selectedVariant && {
      variant_information: variantInformation(selectedVariant, selectedVariantGroup, languageId),
    }),
  };
};

/** One unit with the choices of the guest, ready to be added to the cart. */
export const customisedItem = (
  customisation: Customisation,
  { isMember, languageId }: { isMember: boolean; languageId: number },
): PricedItem & { qty: number } => {
  const choices = choicesOf(customisation, languageId);
  return {
    ...customisation.item,
    ...customisedPrices(customisation, isMember),
    qty: 1,
    // If nothing is chosen, `updateCartItemCustomisations` takes the line's id from the cart.
    ...(choices && { customizations: { ...choices, ...referenceToLine(customisation) } }),
  };
};
