import { numberFixed } from '@/constants/formats';
import { getPriceToLineThough, getPriceToPay } from '@/constants/prices';
import { readNumber, roundToCents } from '@/constants/readNumber';
import type { OrderCartItem } from '@/constants/records/order';

interface LinePrice {
  price: string | number;
  /** The higher price, shown struck through. 0 if there is none. */
  discountedPrice: string | number;
}

/** The prices without extras. Unlike on menus, a membership price of 0 means that the dish is free. */
const basePrices = (line: OrderCartItem, userHasMembership: boolean) => {
  if (userHasMembership && line.membership_price != null)
    return { toPay: readNumber(line.membership_price), toStrike: readNumber(line.price) as number | undefined };
  const prices = { ...line, userHasMembership };
  return { toPay: getPriceToPay(prices), toStrike: getPriceToLineThough(prices) };
};

export const getOrderItemPrice = (line: OrderCartItem, userHasMembership = false): LinePrice => {
  const { toPay, toStrike } = basePrices(line, userHasMembership);
  const freeUnits = readNumber(line.promotional_quantity);
  if (!line.customizations?.length) {
    if (freeUnits) return { price: 'free', discountedPrice: 0 };
    return { price: numberFixed(toPay), discountedPrice: toStrike === undefined ? 0 : numberFixed(toStrike) };
  }

  const extras = line.customizations.reduce((sum, { price }) => sum + readNumber(price), 0);
  const total = toPay + extras;
  const struck = toStrike === undefined ? 0 : toStrike + extras;
  if (!freeUnits) return { price: numberFixed(total), discountedPrice: struck && numberFixed(struck) };

  // The promotion only covers the dish's default price. The guest pays the rest for each unit.
  const rest = total - (readNumber(line.default_item_price) || toPay);
  return {
    price: rest > 0 ? roundToCents(roundToCents(rest) * freeUnits) : 'free',
    discountedPrice: roundToCents(roundToCents(struck) * freeUnits),
  };
};
