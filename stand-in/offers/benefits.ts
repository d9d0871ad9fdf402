import { readNumber, roundToCents } from '../../src/constants/readNumber.ts';
import { allLines, grossOf, usualPrice } from '../carts/lineTotals.ts';
import { plainItems } from '../carts/plainItems.ts';
import { type PricedLine, priceLines } from '../carts/priceLines.ts';
import { sum } from '../money.ts';
import { type Basket, isInCategories } from './conditions.ts';
import type { StoredOffer } from './offers.ts';

export interface Benefit {
  /** What the offer saves on the dishes. */
  discount: number;
  /** Dishes that the offer adds to the cart for free. */
  freeLines: PricedLine[];
}

/** One in every `groupSize` dishes is free, starting with the cheapest. */
const groupDiscount = (groupSize: number, offer: StoredOffer, basket: Basket) => {
  const prices = allLines(basket.lines)
    .filter(({ item_id }) => isInCategories(basket, item_id, offer.categories ?? []))
    .flatMap((line) => Array<number>(line.quantity).fill(usualPrice(line)))
    .sort((one, other) => one - other);
  return sum(prices.slice(0, Math.floor(prices.length / groupSize)));
};

/** The cheaper dish of each pair is free, but not its add-ons. */
const pairDiscount = (offer: StoredOffer, basket: Basket) =>
  sum(
    basket.lines
      .filter(({ item_id }) => isInCategories(basket, item_id, offer.categories ?? []))
      .flatMap((line) =>
        (line.children ?? []).map((partner) => partner.quantity * Math.min(usualPrice(line), usualPrice(partner))),
      ),
  );

/** Empty if the outlet doesn't sell the dish. */
const giftOf = ({ freeItemId }: StoredOffer, { menu, modeId, languageId }: Basket): PricedLine[] => {
  if (!menu || !freeItemId) return [];
  const { lines } = priceLines({ menu, modeId, languageId }, plainItems({ [freeItemId]: 1 }));
  return lines.map((line) => ({ ...line, quantity: 0, promotional_quantity: 1 }));
};

/** What the guest gains from an offer. Doesn't check whether the cart meets the offer's conditions. */
export const benefitOf = (offer: StoredOffer, basket: Basket): Benefit => {
  const gross = grossOf(basket.lines);
  const saving = (discount: number): Benefit => ({
    discount: roundToCents(Math.min(discount, offer.max_discount_amount ?? Infinity, gross)),
    freeLines: [],
  });
  switch (offer.offer_type) {
    case 'percentage_discount':
      return saving((gross * readNumber(offer.percentage)) / 100);
    case 'flat_discount':
      return saving(readNumber(offer.amount));
    case 'buy_x_get_y':
      return saving(groupDiscount(offer.minimum_required_item_count ?? 2, offer, basket));
    case 'bogo_with_view':
      return saving(pairDiscount(offer, basket));
    case 'free_items': {
      const freeLines = giftOf(offer, basket);
      return { discount: grossOf(freeLines), freeLines };
    }
    // This offer saves nothing on the dishes. Instead, `priceCart` leaves out the delivery charge.
    case 'free_delivery':
      return saving(0);
  }
};
