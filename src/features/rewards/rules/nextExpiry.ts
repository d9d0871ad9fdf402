import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import type { UserRewardPointsData } from '@/constants/records/customer';
import { readEndDate } from '@/constants/serverValues';
import { isNonZero } from './amounts';

dayjs.extend(relativeTime);

/**
 * Returns the cashback that expires next, and when: for example "in 5 days", or "in 3 hours" on the last day. Returns
 * `undefined` if nothing expires, or if the date is missing or has passed.
 */
export const nextExpiry = ({ expiration_points: points, closest_expiration_date: date }: UserRewardPointsData) => {
  const now = dayjs();
  const end = readEndDate(date);
  if (!isNonZero(points) || !end.isAfter(now)) return undefined;
  return { points, time: end.isSame(now, 'day') ? end.from(now) : end.startOf('day').from(now.startOf('day')) };
};
