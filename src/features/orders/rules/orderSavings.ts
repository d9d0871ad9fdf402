import { readNumber } from '@/constants/readNumber';
import type { OrderCharges, OrderRecord } from '@/constants/records/order';

/** How much the guest has saved through discounts, cashback and reduced prices. */
export const orderSavings = ({ cart }: OrderRecord, { discountAmount = 0, cashback }: OrderCharges) => {
  const lowerPrices = cart?.compare_price ? readNumber(cart.compare_price) - readNumber(cart.gross_total) : 0;
  return readNumber(cashback?.used_cashback) + discountAmount + Math.max(0, lowerPrices);
};
