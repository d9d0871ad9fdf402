import { isSameId } from '@/constants/serverValues';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { topCategoryIdOf } from '@/constants/topCategoryIdOf';
import type { ItemModals } from '@/store/slices/modals/itemModals';
import type { ServiceState } from './serviceState';

/**
 * Where the card is: `dish` in categories and search results, `companion` among dishes suggested with another one,
 * `bestSeller` and `featured` on home.
 */
export type DishCardKind = 'dish' | 'companion' | 'bestSeller' | 'featured';

/** What an add control needs to know about its card. */
export interface DishCard {
  foodItem: MenuItemView;
  kind: DishCardKind;
}

export type AddControlState = 'availability' | 'stepper' | 'closed stepper' | 'added' | 'add';

/**
 * Two dishes that an offer sells together, such as "buy one, get one". While the guest is choosing the second one,
 * there is only `coupled_item1`.
 */
type Pair = ItemModals['coupledOfferItems'];

export const isCustomisable = ({ addon_groups, variants }: MenuItemView) =>
  addon_groups.length > 0 || variants.length > 0;

/** False for dishes that only club members can order, unless the guest is a member. */
export const canGuestOrder = ({ is_exclusive }: Pick<MenuItemView, 'is_exclusive'>, isMember: boolean) =>
  isMember || Number(is_exclusive) !== 1;

/** The category from which the guest is choosing the second dish of a pair. */
export const partnerCategoryIdOf = (pair: Pair) => {
  const { secondary_category_id, customizations } = pair?.coupled_item1 ?? {};
  return secondary_category_id || customizations?.variant_information?.secondary_category_id;
};

interface Situation {
  foodItem: MenuItemView;
  service: ServiceState;
  /** The dish won't be available yet when the closed outlet opens. */
  isUnavailableAtOpening: boolean;
  quantity: number;
  /** The dish would be added to a pair. This needs "Add" instead of the stepper, even if the dish is in the cart. */
  isAddedToPair: boolean;
  /** The dish has just been put into a pair. */
  isJustAdded: boolean;
}

/**
 * What a dish's add control shows. While guests can't order, even sold-out dishes can show "Add". Pressing it tells the
 * guest what is closed.
 */
export const addControlState = (situation: Situation): AddControlState => {
  const { foodItem, service, isUnavailableAtOpening, quantity, isAddedToPair, isJustAdded } = situation;
  const isAvailable = Boolean(foodItem.currently_available) && foodItem.in_stock;
  if (service === 'open' && !isAvailable) return 'availability';
  if (service === 'outlet off' && isUnavailableAtOpening) return 'availability';
  if (quantity > 0 && !isAddedToPair) return service === 'open' ? 'stepper' : 'closed stepper';
  return isJustAdded ? 'added' : 'add';
};

export type AddStep = 'join pair' | 'start pair' | 'add' | 'customise';

const isSameKnownId = (one?: ServerId | null, other?: ServerId | null) => Boolean(one) && isSameId(one, other);

/**
 * True if the dish can complete the pair. It has to be from the category that the offer names for the second dish, or
 * another dish from the first dish's category.
 */
export const canJoin = ({ foodItem, kind }: DishCard, pair: Pair) => {
  if (!pair) return false;
  const { id, category, categories } = foodItem;
  const { coupled_item1: first } = pair;
  // Home's cards have no `category`. There, only featured dishes can complete a pair.
  const topCategoryId = topCategoryIdOf(category) || (kind === 'featured' ? categories?.[0]?.category_id : undefined);
  const partnerCategoryId = partnerCategoryIdOf(pair);
  const isInPartnerCategory =
    isSameKnownId(topCategoryId, partnerCategoryId) || isSameKnownId(category?.category_id, partnerCategoryId);
  // Exclude the first dish itself, because a second tap would otherwise pair it with itself.
  const isOtherDishOfSameCategory =
    isSameKnownId(topCategoryId, topCategoryIdOf(first.category)) && !isSameId(id, first.id);
  return isInPartnerCategory || isOtherDishOfSameCategory;
};

/** What "Add" does. Customisable dishes open their sheet first, even if they complete a pair. */
export const addStep = (card: DishCard, pair: Pair): AddStep => {
  if (isCustomisable(card.foodItem)) return 'customise';
  if (canJoin(card, pair)) return 'join pair';
  return card.foodItem.secondary_category_id ? 'start pair' : 'add';
};
