import type { AddToCartItem, CartItemCustomization, CartItemEntry, CartItems } from '@/constants/records/cart';
import type { UnitToRemove } from '@/features/cart/actions/removeFromCart';
import { priceUnit } from '@/features/cart/rules/priceUnit';
import { paidUnitsOf, unitsAlone } from '@/features/cart/rules/settleEntry';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';

interface Partner {
  id: string;
  entry: CartItemEntry;
  customization?: CartItemCustomization;
  customizationIndex?: number;
}

/** Units of one dish that are alike: customised in the same way, and coupled with the same partner. */
export interface CartForm {
  key: string;
  quantity: number;
  customization?: CartItemCustomization;
  customizationIndex?: number;
  partner?: Partner;
}

const partnersIn = (children: CartItems): (Partner & { quantity: number })[] =>
  Object.entries(children).flatMap(([id, entry]) => [
    ...(entry.customizations ?? []).map((customization, customizationIndex) => ({
      id,
      entry,
      customization,
      customizationIndex,
      quantity: paidUnitsOf(customization),
    })),
    { id, entry, quantity: entry.quantity },
  ]);

const withPartners = (form: CartForm, children: CartItems | undefined): CartForm[] => {
  const alone = unitsAlone(form.quantity, children);
  const pairs = partnersIn(children ?? {})
    .filter(({ quantity }) => quantity > 0)
    .map(({ quantity, ...partner }) => ({
      ...form,
      key: `${form.key}${partner.id} ${partner.customizationIndex ?? ''}`,
      quantity,
      partner,
    }));
  return alone > 0 ? [...pairs, { ...form, quantity: alone }] : pairs;
};

/** All forms in which the cart holds a dish. One that comes in variants alone can't be had plain. */
export const cartForms = (item: ItemToCustomise, entry: CartItemEntry | undefined): CartForm[] => {
  if (!entry) return [];
  const { quantity, children, customizations = [] } = entry;
  const canBePlain = item.variants.length === 0 || item.addon_groups.length > 0 || children;
  return [
    ...(quantity > 0 && canBePlain ? withPartners({ key: 'plain', quantity }, children) : []),
    ...customizations.flatMap((customization, customizationIndex) => {
      const units = paidUnitsOf(customization);
      const form = { key: `${customizationIndex}`, quantity: units, customization, customizationIndex };
      return units > 0 ? withPartners(form, customization.children) : [];
    }),
  ];
};

const partnerUnit = ({ id, entry, customization }: Partner): AddToCartItem => ({
  ...entry,
  id: id.trim(),
  amount: customization?.addon_information?.total_price_with_addon ?? entry.price,
  amount_without_discount: customization?.addon_information?.amount_without_discount,
  customizations: customization,
  category: entry.itemCategory,
  children: undefined,
});

/** One more unit of a form, as the cart takes it. */
export const unitOfForm = (item: ItemToCustomise, form: CartForm, isMember: boolean): AddToCartItem => {
  const { customization, partner } = form;
  return {
    ...item,
    price: priceUnit(item, 0, isMember),
    ...(customization && {
      amount: customization.addon_information?.total_price_with_addon,
      customizations: customization,
    }),
    ...(partner && { children: partnerUnit(partner) }),
  };
};

export const formToRemove = (item: ItemToCustomise, form: CartForm, isMember: boolean): UnitToRemove => ({
  itemToRemove: unitOfForm(item, form, isMember),
  customizationIndex: form.customizationIndex,
  childCustomizationIndex: form.partner?.customizationIndex,
});
