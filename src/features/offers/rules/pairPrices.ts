import { getPriceToLineThough, getPriceToPay } from '@/constants/prices';
import { roundToCents } from '@/constants/readNumber';
import type { ItemModals, PricedItem } from '@/store/slices/modals/itemModals';

type Pair = NonNullable<ItemModals['coupledOfferItems']>;
type PairKey = keyof Pair;

interface Offer {
  isBogo: boolean;
  /** Whether add-ons are included when comparing the prices of the two dishes. */
  isAddonCounted: boolean;
}

/**
 * In "buy one, get one" pairs, the cheaper dish is free, or the second one if both cost the same. Other pairs have no
 * free dish.
 */
export const freeItemKey = (pair: Pair | null, { isBogo, isAddonCounted }: Offer): PairKey | undefined => {
  if (!isBogo || !pair?.coupled_item2) return undefined;
  // Only customised dishes have an `amount`.
  const valueOf = ({ amount, price }: PricedItem) => (isAddonCounted ? (amount ?? price) : price);
  return valueOf(pair.coupled_item1) < valueOf(pair.coupled_item2) ? 'coupled_item1' : 'coupled_item2';
};

/** Returns what a dish of the pair costs, and the old price to strike through. */
export const priceInPair = (
  item: PricedItem,
  isFree: boolean,
  isMember: boolean,
): { price: number; struck?: number } => {
  const { price, amount = price, amount_without_discount: oldAmount, customizations } = item;
  // The guest still pays for the add-ons of a free dish.
  if (isFree) return { price: customizations ? roundToCents(amount - price) : 0 };
  if (customizations) return { price: amount, struck: oldAmount && oldAmount !== amount ? oldAmount : undefined };
  const prices = { ...item, userHasMembership: isMember };
  return { price: getPriceToPay(prices), struck: getPriceToLineThough(prices) };
};
