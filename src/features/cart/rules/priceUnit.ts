import { getPriceToPay, type PriceRecord } from '@/constants/prices';
import { toCents } from '@/constants/readNumber';

/**
 * What one unit costs this guest, chosen add-ons included. Dishes, sheets, the check of the cart and the server's lines
 * all ask here, so that they can't disagree. The dish alone has a price in whole cents, as on the bill.
 */
export const priceUnit = (prices: PriceRecord, addonAmount = 0, isMember = false) =>
  toCents(toCents(getPriceToPay({ ...prices, userHasMembership: isMember })) + addonAmount);
