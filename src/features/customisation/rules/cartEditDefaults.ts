import { omit } from 'es-toolkit/object/omit';
import type { CartItemCustomization } from '@/constants/records/cart';
import { isSameId } from '@/constants/serverValues';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';

/** The customisation of the edited cart line. `undefined` for a new dish, and for a line without customisation. */
export const editedCustomization = ({ cartItem }: ItemToCustomise): CartItemCustomization | undefined => {
  const index = cartItem?.isChildItem ? cartItem.childCustomizationIndex : cartItem?.customizationIndex;
  return index === undefined ? undefined : cartItem?.customizations?.[index];
};

/** The variant of the edited cart line. `selectedVariant` is `undefined` if the menu no longer has that variant. */
export const getDefaultVariantsSelectionForCartItemUpdate = (item: ItemToCustomise) => {
  const { variant_group_id, variant_id } = editedCustomization(item)?.variant_information ?? {};
  const variantGroup = item.variants.find(({ id }) => isSameId(id, variant_group_id));
  const selectedVariant = variantGroup?.options.find(({ id }) => isSameId(id, variant_id));
  return { addonsToSelect: selectedVariant?.addons, selectedVariant, variantGroup };
};

export const getDefaultAddonsSelectionForCartItemUpdate = (item: ItemToCustomise): CartItemCustomization =>
  omit(editedCustomization(item) ?? {}, ['addon_information', 'variant_information', 'children']);
