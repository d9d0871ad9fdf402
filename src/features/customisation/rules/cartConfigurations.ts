import type {
  AddToCartItem,
  CartItemCustomization,
  CartItemEntry,
  CartItems,
  UnitToRemove,
} from '@/constants/records/cart';
import { type EntryPart, partsOf } from '@/features/cart/rules/entryParts';
import { unitsWithoutPartner } from '@/features/cart/rules/recalculateEntry';
import { unitPriceOf } from '@/features/cart/rules/unitPriceOf';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';

interface Partner extends EntryPart {
  id: string;
  entry: CartItemEntry;
}

/** Identical units of a dish in the cart: with the same choices and, in a pair, the same second dish. */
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
  const shared = { key: `${customizationIndex ?? 'plain'}`, customization, customizationIndex };
  const unpairedUnits = unitsWithoutPartner(quantity, children);
  const pairs = partnersIn(children).map((partner) => ({
    ...shared,
    key: `${shared.key}${partner.id} ${partner.customizationIndex ?? ''}`,
    quantity: partner.quantity,
    partner,
  }));
  return unpairedUnits > 0 ? [...pairs, { ...shared, quantity: unpairedUnits }] : pairs;
};

/**
 * The configurations of a dish in the cart. If the dish has variants, skips units without choices, unless it also has
 * add-ons of its own or is part of a pair.
 */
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

/** Another unit of a configuration, ready to be added to the cart. */
export const unitOfConfiguration = (
  item: ItemToCustomise,
  configuration: CartConfiguration,
  isMember: boolean,
): AddToCartItem => {
  const { customization, partner } = configuration;
  return {
    ...item,
    price: unitPriceOf(item, 0, isMember),
    ...(customization && {
      amount: customization.addon_information?.total_price_with_addon,
      customizations: customization,
    }),
    ...(partner && { children: partnerUnit(partner) }),
  };
};

export const configurationToRemove = (
  item: ItemToCustomise,
  configuration: CartConfiguration,
  isMember: boolean,
): UnitToRemove => ({
  itemToRemove: unitOfConfiguration(item, configuration, isMember),
  customizationIndex: configuration.customizationIndex,
  childCustomizationIndex: configuration.partner?.customizationIndex,
});
