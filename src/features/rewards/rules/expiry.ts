import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import type { UserRewardPointsData } from '@/constants/records/customer';
import { readDate } from '@/constants/serverValues';
import { isSome } from './amounts';

dayjs.extend(relativeTime);

/** What ends next, and "in 5 days". Nothing to tell while no day is known, nothing ends, or the day has gone by. */
export const nextExpiry = ({ expiration_points: points, closest_expiration_date: date }: UserRewardPointsData) => {
  const end = readDate(date);
  return isSome(points) && end.isValid() && end.isAfter(dayjs()) ? { points, time: end.fromNow() } : undefined;
};
