import dayjs from 'dayjs';
import type { RewardPointsLogEntry } from '@/constants/records/customer';
import type { Label } from '@/shell/label';

const dayOf = (date: string | null | undefined) => dayjs(date).format('DD MMM');

/** Where an amount came from or went. */
export const entryTexts = (entry: RewardPointsLogEntry, label: Label) => {
  // What never ends has no day to name.
  const expires = entry.expiration_date ? `${label('expires', 'Expires')} ${dayOf(entry.expiration_date)}` : '';
  if (entry.type === 'signup')
    return { title: label('welcome_points', 'Welcome Points'), subtitle: expires, sign: '+' };
  if (entry.type === 'expired') {
    const subtitle = `${label('collected_on', 'Collected on')} ${dayOf(entry.created_at)}`;
    return { title: label('points_expired', 'Points Expired'), subtitle, sign: '-' };
  }
  const title = entry.verification_code
    ? `${label('bill', 'bill')} #${entry.verification_code}`
    : `${label('order', 'order')} #${entry.order_label ?? ''}`;
  return entry.type === 'redeemed'
    ? { title, subtitle: label('redeemed', 'Redeemed'), sign: '-' }
    : { title, subtitle: expires, sign: '+' };
};
