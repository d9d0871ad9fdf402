import type {
  AddToCartItem,
  CartItemCustomization,
  CartItemEntry,
  CartItems,
  UnitToRemove,
} from '@/constants/records/cart';
import { type EntryPart, partsOf } from '@/features/cart/rules/entryParts';
import { priceUnit } from '@/features/cart/rules/priceUnit';
import { unitsAlone } from '@/features/cart/rules/recalculateEntry';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';

interface Partner extends EntryPart {
  id: string;
  entry: CartItemEntry;
}

/** Units of one dish that are alike: customised in the same way, and coupled with the same partner. */
export interface CartConfiguration {
  key: string;
  quantity: number;
  customization?: CartItemCustomization;
  customizationIndex?: number;
  partner?: Partner;
}

const isPaid = ({ quantity }: EntryPart) => quantity > 0;

const partnersIn = (children: CartItems): Partner[] =>
  Object.entries(children).flatMap(([id, entry]) => {
    const [plain, ...customised] = partsOf(entry);
    return [...customised, plain].filter(isPaid).map((part) => ({ ...part, id, entry }));
  });

const configurationsOf = ({
  customization,
  customizationIndex,
  quantity,
  children = {},
}: EntryPart): CartConfiguration[] => {
  const form = { key: `${customizationIndex ?? 'plain'}`, customization, customizationIndex };
  const alone = unitsAlone(quantity, children);
  const pairs = partnersIn(children).map((partner) => ({
    ...form,
    key: `${form.key}${partner.id} ${partner.customizationIndex ?? ''}`,
    quantity: partner.quantity,
    partner,
  }));
  return alone > 0 ? [...pairs, { ...form, quantity: alone }] : pairs;
};

/** All forms in which the cart holds a dish, the plain one first. One that comes in variants alone can't be had plain. */
export const cartConfigurations = (item: ItemToCustomise, entry: CartItemEntry | undefined): CartConfiguration[] => {
  if (!entry) return [];
  const canBePlain = item.variants.length === 0 || item.addon_groups.length > 0 || entry.children;
  return partsOf(entry)
    .filter((part) => isPaid(part) && (part.customization || canBePlain))
    .flatMap(configurationsOf);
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
export const unitOfConfiguration = (
  item: ItemToCustomise,
  form: CartConfiguration,
  isMember: boolean,
): AddToCartItem => {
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

export const configurationToRemove = (
  item: ItemToCustomise,
  form: CartConfiguration,
  isMember: boolean,
): UnitToRemove => ({
  itemToRemove: unitOfConfiguration(item, form, isMember),
  customizationIndex: form.customizationIndex,
  childCustomizationIndex: form.partner?.customizationIndex,
});
