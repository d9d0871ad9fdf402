import { isSameId } from '@/constants/serverValues';
import type { CartItemEntry, CartItems } from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { topCategoryOf } from '@/constants/topCategoryOf';
import { unitsAlone } from '@/features/cart/rules/recalculateEntry';
import type { ItemModals } from '@/store/slices/modals/itemModals';
import type { ServiceState } from './serviceState';

/** The four cards with an add control: of a category and the search, of companions, of best sellers, of featured dishes. */
export type DishCardKind = 'dish' | 'companion' | 'bestSeller' | 'featured';

/** A dish on a card, which is all that an add control is given. */
export interface DishCard {
  foodItem: MenuItemView;
  look: DishCardKind;
}

export type AddControlState = 'availability' | 'stepper' | 'closed stepper' | 'added' | 'add';
export type Direction = 'increment' | 'decrement';
type Pair = ItemModals['coupledOfferItems'];

export const isCustomisable = ({ addon_groups, variants }: MenuItemView) =>
  addon_groups.length > 0 || variants.length > 0;

/** Dishes for club members show others no way to order them. */
export const canGuestOrder = ({ is_exclusive }: Pick<MenuItemView, 'is_exclusive'>, isMember: boolean) =>
  isMember || Number(is_exclusive) !== 1;

/** The category from which the guest is choosing the second dish of a pair. */
export const pendingCategoryOf = (pair: Pair) => {
  const { secondary_category_id, customizations } = pair?.coupled_item1 ?? {};
  return secondary_category_id || customizations?.variant_information?.secondary_category_id;
};

interface Situation {
  foodItem: MenuItemView;
  service: ServiceState;
  /** The outlet is closed, and when it opens the dish can't be had yet. */
  isLaterThanOutlet: boolean;
  quantity: number;
  /** A pair waits for its second dish, or the category sells in pairs only. */
  isSoldInPairs: boolean;
  /** It was just put into a pair. */
  isJustAdded: boolean;
}

/** What the control shows. With only the mode closed it says so at a press, whatever the dish. */
export const addControlState = (situation: Situation): AddControlState => {
  const { foodItem, service, isLaterThanOutlet, quantity, isSoldInPairs, isJustAdded } = situation;
  const isOnSale = Boolean(foodItem.currently_available) && foodItem.in_stock;
  if ((service === 'open' && !isOnSale) || (service === 'outlet off' && isLaterThanOutlet)) return 'availability';
  if (quantity > 0 && !isSoldInPairs) return service === 'open' ? 'stepper' : 'closed stepper';
  return isJustAdded ? 'added' : 'add';
};

export type AddStep = 'join pair' | 'start pair' | 'add' | 'customise';

const isKnownAs = (one?: ServerId | null, other?: ServerId | null) => Boolean(one) && isSameId(one, other);

/** Whether a pair takes the dish as its second one. */
export const canJoin = ({ foodItem, look }: DishCard, pair: Pair) => {
  if (!pair) return false;
  const { id, category, categories } = foodItem;
  const { coupled_item1: first } = pair;
  const own = topCategoryOf(category) || (look === 'featured' ? categories?.[0]?.category_id : undefined);
  const pending = pendingCategoryOf(pair);
  return (
    isKnownAs(own, pending) ||
    isKnownAs(category?.category_id, pending) ||
    // A second tap on the first dish would make it its own partner.
    (isKnownAs(own, topCategoryOf(first.category)) && !isSameId(id, first.id))
  );
};

/** What "Add" does. A dish with choices goes through its sheet first, also into a pair. */
export const addStep = (place: DishCard, pair: Pair): AddStep => {
  if (isCustomisable(place.foodItem)) return 'customise';
  if (canJoin(place, pair)) return 'join pair';
  return place.foodItem.secondary_category_id ? 'start pair' : 'add';
};

/** One unit of the cart that can be taken out without asking. */
export interface RemovableUnit {
  customizationIndex?: number;
  childCustomizationIndex?: number;
  childId?: string;
}

export type StepperStep = 'add' | 'start pair' | 'repeat last' | 'choose line' | RemovableUnit;

/** The second dish of a pair goes with the first. Where there are several to choose from, the guest has to say which. */
const withPartner = (
  unit: RemovableUnit,
  plainUnits: number,
  partners: CartItems = {},
): RemovableUnit | 'choose line' => {
  const [first, ...others] = Object.entries(partners);
  if (!first) return unit;
  const [key, partner] = first;
  const choices = partner.customizations?.length ?? 0;
  if (others.length > 0 || choices > 1 || (choices > 0 && plainUnits > 0)) return 'choose line';
  return { ...unit, childId: key.trim(), childCustomizationIndex: 0 };
};

const unitToRemove = (foodItem: MenuItemView, entry: CartItemEntry) => {
  const { quantity, total_quantity, customizations = [], children } = entry;
  const parts = customizations.length + (quantity > 0 ? 1 : 0);
  if (isCustomisable(foodItem) && parts > 1) return 'choose line';
  const unit = customizations.length > 0 ? { customizationIndex: 0 } : {};
  const partners = children ?? (customizations.length === 1 ? customizations[0]?.children : undefined);
  if (partners && unitsAlone(total_quantity, partners) > 0) return 'choose line';
  return withPartner(unit, quantity, partners);
};

/** What a press on the stepper does. */
export const stepperStep = ({ foodItem, look }: DishCard, direction: Direction, entry: CartItemEntry): StepperStep => {
  if (direction === 'decrement') return unitToRemove(foodItem, entry);
  if (isCustomisable(foodItem)) return look === 'companion' ? 'repeat last' : 'choose line';
  return foodItem.secondary_category_id ? 'start pair' : 'add';
};
