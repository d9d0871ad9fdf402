import { getPriceToLineThough, getPriceToPay } from '@/constants/prices';
import { toCents } from '@/constants/readNumber';
import type { Amount } from '@/constants/records/values';
import type { ItemModals, PricedItem } from '@/store/slices/modals/itemModals';

type Pair = NonNullable<ItemModals['coupledOfferItems']>;
type Place = keyof Pair;

interface Offer {
  isBogo: boolean;
  /** Add-ons count, too, when the cheaper dish is looked for. */
  isAddonCounted: boolean;
}

/** The cheaper dish of "buy one, get one", the second if they cost the same. Other pairs have no free dish. */
export const freeItemKey = (pair: Pair | null, { isBogo, isAddonCounted }: Offer): Place | undefined => {
  if (!isBogo || !pair?.coupled_item2) return undefined;
  // Only dishes with choices have an amount of their own.
  const valueOf = ({ amount, price }: PricedItem) => (isAddonCounted ? (amount ?? price) : price);
  return valueOf(pair.coupled_item1) < valueOf(pair.coupled_item2) ? 'coupled_item1' : 'coupled_item2';
};

const differs = (one: Amount | undefined, other: Amount) => Boolean(one) && Number(one) !== Number(other);

/** What a dish of the pair costs, and the price to strike through. Of a free dish only the add-ons are paid. */
export const pairPrices = (
  item: PricedItem,
  isFree: boolean,
  isMember: boolean,
): { price: number; struck?: number } => {
  const { price, amount = price, amount_without_discount: before, customizations } = item;
  if (isFree) return { price: customizations ? toCents(amount - price) : 0 };
  if (customizations) return { price: amount, struck: differs(before, amount) ? before : undefined };
  const prices = { ...item, userHasMembership: isMember };
  return { price: getPriceToPay(prices), struck: getPriceToLineThough(prices) };
};
