import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import type { UserRewardPointsData } from '@/constants/records/customer';
import { readEnd } from '@/constants/serverValues';
import { isSome } from './amounts';

dayjs.extend(relativeTime);

/**
 * What ends next, and "in 5 days", counted from day to day; the last one in its hours. Nothing to tell while no day is
 * known, nothing ends, or the day has gone by.
 */
export const nextExpiry = ({ expiration_points: points, closest_expiration_date: date }: UserRewardPointsData) => {
  const now = dayjs();
  const end = readEnd(date);
  if (!isSome(points) || !end.isAfter(now)) return undefined;
  return { points, time: end.isSame(now, 'day') ? end.from(now) : end.startOf('day').from(now.startOf('day')) };
};
