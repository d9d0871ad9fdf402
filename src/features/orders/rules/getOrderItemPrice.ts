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
  const freeUnits = readNumber(line.promotional_quantity);
  const customizations = line.customizations ?? [];
  if (freeUnits && !customizations.length) return { price: 'free', discountedPrice: 0 };

  const { toPay, toStrike } = basePrices(line, userHasMembership);
  if (!customizations.length)
    return { price: numberFixed(toPay), discountedPrice: toStrike === undefined ? 0 : numberFixed(toStrike) };

  const extras = customizations.reduce((sum, { price }) => sum + readNumber(price), 0);
  const total = toPay + extras;
  const struck = toStrike === undefined ? 0 : toStrike + extras;
  if (!freeUnits) return { price: numberFixed(total), discountedPrice: struck && numberFixed(struck) };

  // The promotion makes the dish free, but not its extras.
  const extra = total - (readNumber(line.default_item_price) || toPay);
  return {
    price: extra > 0 ? roundToCents(roundToCents(extra) * freeUnits) : 'free',
    discountedPrice: roundToCents(roundToCents(struck) * freeUnits),
  };
};
