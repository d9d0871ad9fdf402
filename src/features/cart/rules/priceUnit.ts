import { getPriceToPay, type PriceRecord } from '@/constants/prices';

/**
 * What one unit costs this guest, chosen add-ons included. Dishes, sheets, the check of the cart and the server's lines
 * all ask here, so that they can't disagree.
 */
export const priceUnit = (prices: PriceRecord, addonAmount = 0, isMember = false) =>
  Math.round((getPriceToPay({ ...prices, userHasMembership: isMember }) + addonAmount) * 100) / 100;
