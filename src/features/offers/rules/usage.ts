import { readNumber } from '@/constants/readNumber';
import type { OutletOffer } from '@/constants/records/offer';

const count = (value: number | null | undefined) => Math.trunc(readNumber(value));

/** All guests together have used the offer as often as it may be used. */
export const isUsedUpByAll = ({ max_usage_count, offer_usage_count }: Partial<OutletOffer>) =>
  count(max_usage_count) !== 0 && count(offer_usage_count) >= count(max_usage_count);

const isUsedUpByGuest = ({ max_usage_count_per_user, offer_usage_count_per_customer }: Partial<OutletOffer>) =>
  count(max_usage_count_per_user) !== 0 && count(offer_usage_count_per_customer) >= count(max_usage_count_per_user);

/** Nobody, or not this guest, can use it any more. */
export const isExhausted = (offer: Partial<OutletOffer>) => isUsedUpByAll(offer) || isUsedUpByGuest(offer);

/** How often this guest can still use it; 0 also where nothing limits it. A guest's own limit comes before that of all. */
export const usesLeft = (offer: OutletOffer, isLoggedIn: boolean) => {
  const ofAll = count(offer.max_usage_count);
  const ofGuest = count(offer.max_usage_count_per_user);
  if (ofGuest && isLoggedIn) return ofGuest - count(offer.offer_usage_count_per_customer);
  return ofAll ? ofAll - count(offer.offer_usage_count) : ofGuest;
};
