import { getPriceToPay, type PriceRecord } from '@/constants/prices';
import { roundToCents } from '@/constants/readNumber';

/**
 * What one unit costs this guest, including add-ons. The menu, the customisation sheet and the cart all use this
 * function, so that they can't show different prices. The dish's own price is rounded before the add-ons are added, as
 * on the bill.
 */
export const unitPriceOf = (prices: PriceRecord, addonAmount = 0, isMember = false) =>
  roundToCents(roundToCents(getPriceToPay({ ...prices, userHasMembership: isMember })) + addonAmount);
