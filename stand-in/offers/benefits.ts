import { roundToCents } from '../../src/constants/readNumber.ts';
import type { CartItemEntry } from '../../src/constants/records/cart.ts';
import { type PricedLine, priceLines } from '../carts/priceLines.ts';
import { allLines, grossOf, usualPrice } from '../carts/worth.ts';
import { amount, sum } from '../money.ts';
import { type Basket, isInCategories } from './conditions.ts';
import type { StoredOffer } from './offers.ts';

export interface Benefit {
  /** What the offer saves on the dishes. */
  discount: number;
  /** Dishes that the offer adds to the cart for free. */
  freeLines: PricedLine[];
}

/** One in every `group` dishes is free, starting with the cheapest. */
const groupDiscount = (group: number, offer: StoredOffer, basket: Basket) => {
  const prices = allLines(basket.lines)
    .filter(({ item_id }) => isInCategories(basket, item_id, offer.categories ?? []))
    .flatMap((line) => Array<number>(line.quantity).fill(usualPrice(line)))
    .sort((one, other) => one - other);
  return sum(prices.slice(0, Math.floor(prices.length / group)));
};

/** The cheaper dish of each pair is free, but not its extras. */
const pairDiscount = (offer: StoredOffer, basket: Basket) =>
  sum(
    basket.lines
      .filter(({ item_id }) => isInCategories(basket, item_id, offer.categories ?? []))
      .flatMap((line) =>
        (line.children ?? []).map((partner) => partner.quantity * Math.min(usualPrice(line), usualPrice(partner))),
      ),
  );

const plainUnit: CartItemEntry = {
  title: '',
  price: 0,
  membership_price: null,
  quantity: 1,
  total_quantity: 1,
  total_amount: 0,
};

/** Empty if the outlet doesn't sell the dish. */
const giftOf = ({ freeItemId }: StoredOffer, { menu, modeId }: Basket, languageId: number): PricedLine[] =>
  menu && freeItemId
    ? priceLines({ menu, modeId, languageId }, { [` ${freeItemId}`]: plainUnit }).lines.map((line) => ({
        ...line,
        quantity: 0,
        promotional_quantity: 1,
      }))
    : [];

/** What the guest gains from an offer. Doesn't check whether the cart meets the offer's conditions. */
export const benefitOf = (offer: StoredOffer, basket: Basket, languageId: number): Benefit => {
  const gross = grossOf(basket.lines);
  const off = (discount: number): Benefit => ({
    discount: roundToCents(Math.min(discount, offer.max_discount_amount ?? Infinity, gross)),
    freeLines: [],
  });
  switch (offer.offer_type) {
    case 'percentage_discount':
      return off((gross * amount(offer.percentage)) / 100);
    case 'flat_discount':
      return off(amount(offer.amount));
    case 'buy_x_get_y':
      return off(groupDiscount(offer.minimum_required_item_count ?? 2, offer, basket));
    case 'bogo_with_view':
      return off(pairDiscount(offer, basket));
    case 'free_items': {
      const freeLines = giftOf(offer, basket, languageId);
      return { discount: grossOf(freeLines), freeLines };
    }
    // `priceCart` leaves out the delivery charge.
    case 'free_delivery':
      return off(0);
  }
};
