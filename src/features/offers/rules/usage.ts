import { readNumber } from '@/constants/readNumber';
import type { OutletOffer } from '@/constants/records/offer';

const readCount = (value: number | null | undefined) => Math.trunc(readNumber(value));

/** Returns true if all guests together have reached the offer's limit. */
export const isUsedUpByAll = ({ max_usage_count, offer_usage_count }: Partial<OutletOffer>) =>
  readCount(max_usage_count) !== 0 && readCount(offer_usage_count) >= readCount(max_usage_count);

const isUsedUpByGuest = ({ max_usage_count_per_user, offer_usage_count_per_customer }: Partial<OutletOffer>) =>
  readCount(max_usage_count_per_user) !== 0 &&
  readCount(offer_usage_count_per_customer) >= readCount(max_usage_count_per_user);

/** Returns true if the guest can no longer use the offer, because of their own limit or the limit for all guests. */
export const isExhausted = (offer: Partial<OutletOffer>) => isUsedUpByAll(offer) || isUsedUpByGuest(offer);

/**
 * Returns how many more times the guest can use the offer. If they are logged in, their own limit takes precedence over
 * the limit for all guests. Also returns 0 if there is no limit.
 */
export const usesLeft = (offer: OutletOffer, isLoggedIn: boolean) => {
  const limitForAll = readCount(offer.max_usage_count);
  const limitPerGuest = readCount(offer.max_usage_count_per_user);
  if (limitPerGuest && isLoggedIn) return limitPerGuest - readCount(offer.offer_usage_count_per_customer);
  return limitForAll ? limitForAll - readCount(offer.offer_usage_count) : limitPerGuest;
};
