import { readNumber, toCents } from '@/constants/readNumber';
import type { OrderRecord } from '@/constants/records/order';
import { getOrderOffers } from './getOrderOffers';

/** What is taken off an order beside the free and cheaper dishes, which the item total has lost already. */
export const discountBesideItems = (order: OrderRecord) =>
  Math.max(0, toCents(readNumber(order.discount_amount) - getOrderOffers(order).menuDiscountOrFreeItemDiscountAmount));
