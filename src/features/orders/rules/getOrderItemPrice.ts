import { numberFixed } from '@/constants/formats';
import { getPriceToLineThough, getPriceToPay } from '@/constants/prices';
import { readNumber, roundToCents } from '@/constants/readNumber';
import type { OrderCartItem } from '@/constants/records/order';

interface LinePrice {
  /** What the guest pays for all units of the line, or "free". */
  price: string | number;
  /** Not the reduced price, but the higher one, which is shown struck through. 0 if there is none. */
  discountedPrice: string | number;
}

/** The prices without extras. Unlike on menus, a membership price of 0 means that the dish is free. */
const basePrices = (
  line: OrderCartItem,
  userHasMembership: boolean,
): { toPay: number; toStrike: number | undefined } => {
  if (userHasMembership && line.membership_price != null)
    return { toPay: readNumber(line.membership_price), toStrike: readNumber(line.price) };
  const prices = { ...line, userHasMembership };
  return { toPay: getPriceToPay(prices), toStrike: getPriceToLineThough(prices) };
};

/**
 * Returns the prices to show for a line of an order. The server's amounts cover all units of the line, but if the units
 * are free, the amounts are for one unit.
 */
export const getOrderItemPrice = (line: OrderCartItem, userHasMembership = false): LinePrice => {
  const { toPay, toStrike } = basePrices(line, userHasMembership);
  const freeUnits = readNumber(line.promotional_quantity);
  if (!line.customizations?.length) {
    if (freeUnits) return { price: 'free', discountedPrice: 0 };
    return { price: numberFixed(toPay), discountedPrice: toStrike === undefined ? 0 : numberFixed(toStrike) };
  }

  const extras = line.customizations.reduce((sum, { price }) => sum + readNumber(price), 0);
  const total = toPay + extras;
  const totalToStrike = toStrike === undefined ? 0 : toStrike + extras;
  if (!freeUnits)
    return { price: numberFixed(total), discountedPrice: totalToStrike === 0 ? 0 : numberFixed(totalToStrike) };

  // The promotion only covers the dish's default price. The guest pays what is above that.
  const coveredPrice = readNumber(line.default_item_price) || toPay;
  const uncoveredPrice = total - coveredPrice;
  const forAllUnits = (unitPrice: number) => roundToCents(roundToCents(unitPrice) * freeUnits);
  return {
    price: uncoveredPrice > 0 ? forAllUnits(uncoveredPrice) : 'free',
    discountedPrice: forAllUnits(totalToStrike),
  };
};
