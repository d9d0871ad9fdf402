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

/** The second dish of a pair. */
interface Partner extends EntryPart {
  /** The key of the dish's cart entry: the dish's id with a space in front. */
  cartKey: string;
  entry: CartItemEntry;
}

/**
 * Identical units of a dish in the cart, which share a row and a stepper. For example, the cart may have two plain
 * burgers, one with cheese, and one with cheese that is paired with a cola. That makes three configurations.
 */
export interface CartConfiguration {
  key: string;
  quantity: number;
  /** `undefined` for plain units. */
  customization?: CartItemCustomization;
  customizationIndex?: number;
  partner?: Partner;
}

const partnersIn = (children: CartItems): Partner[] =>
  Object.entries(children).flatMap(([cartKey, entry]) => {
    const [plain, ...customised] = partsOf(entry);
    return [...customised, plain].map((part) => ({ ...part, cartKey, entry }));
  });

/** Groups units with the same choices by the second dish that they are paired with. Unpaired units come last. */
const separateByPartner = (part: EntryPart): CartConfiguration[] => {
  const { customization, customizationIndex, quantity, children = {} } = part;
  const key = String(customizationIndex ?? 'plain');
  const pairs = partnersIn(children).map((partner) => ({
    key: `${key}${partner.cartKey} ${partner.customizationIndex ?? ''}`,
    quantity: partner.quantity,
    customization,
    customizationIndex,
    partner,
  }));
  const unpaired = { key, quantity: unitsWithoutPartner(quantity, children), customization, customizationIndex };
  return [...pairs, unpaired].filter((configuration) => configuration.quantity > 0);
};

/**
 * The configurations of a dish in the cart. Leaves out free units. If the dish only has variants, also leaves out plain
 * units, unless one of them is paired.
 */
export const cartConfigurations = (item: ItemToCustomise, entry: CartItemEntry | undefined): CartConfiguration[] => {
  if (!entry) return [];
  const hasOnlyVariants = item.variants.length > 0 && item.addon_groups.length === 0;
  // An entry's own `children` are the partners of its plain units.
  const hasPairedPlainUnits = Boolean(entry.children);
  const showsPlainUnits = !hasOnlyVariants || hasPairedPlainUnits;
  return partsOf(entry)
    .filter(({ quantity, customization }) => quantity > 0 && (customization || showsPlainUnits))
    .flatMap(separateByPartner);
};

const partnerToAdd = ({ cartKey, entry, customization }: Partner): AddToCartItem => ({
  ...entry,
  id: cartKey.trim(),
  amount: customization?.addon_information?.total_price_with_addon ?? entry.price,
  amount_without_discount: customization?.addon_information?.amount_without_discount,
  customizations: customization,
  category: entry.itemCategory,
  children: undefined,
});

/** One more unit of a configuration. If its units are paired, this includes the second dish. */
export const unitToAdd = (
  item: ItemToCustomise,
  { customization, partner }: CartConfiguration,
  isMember: boolean,
): AddToCartItem => ({
  ...item,
  // The price without add-ons. If there are any, `amount` includes them.
  price: unitPriceOf(item, 0, isMember),
  ...(customization && {
    amount: customization.addon_information?.total_price_with_addon,
    customizations: customization,
  }),
  ...(partner && { children: partnerToAdd(partner) }),
});

export const unitToRemove = (
  item: ItemToCustomise,
  configuration: CartConfiguration,
  isMember: boolean,
): UnitToRemove => ({
  itemToRemove: unitToAdd(item, configuration, isMember),
  customizationIndex: configuration.customizationIndex,
  childCustomizationIndex: configuration.partner?.customizationIndex,
});
