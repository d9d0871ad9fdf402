import type { RewardPointsLogEntry } from '@/constants/records/customer';
import { dateText } from '@/constants/serverValues';
import type { Label } from '@/shell/label';

/** Returns an empty string if there is no date, because some entries never expire. */
const onDay = (text: string, date: string | null | undefined) => {
  const day = dateText(date, 'DD MMM');
  return day && `${text} ${day}`;
};

/** Describes where an amount of cashback came from, or what it was used for. */
export const cashbackEntryTexts = (entry: RewardPointsLogEntry, label: Label) => {
  const expires = onDay(label('expires', 'Expires'), entry.expiration_date);
  if (entry.type === 'signup')
    return { title: label('welcome_points', 'Welcome Points'), subtitle: expires, sign: '+' };
  if (entry.type === 'expired') {
    const subtitle = onDay(label('collected_on', 'Collected on'), entry.created_at);
    return { title: label('points_expired', 'Points Expired'), subtitle, sign: '-' };
  }
  const title = entry.verification_code
    ? `${label('bill', 'bill')} #${entry.verification_code}`
    : `${label('order', 'order')} #${entry.order_label ?? ''}`;
  return entry.type === 'redeemed'
    ? { title, subtitle: label('redeemed', 'Redeemed'), sign: '-' }
    : { title, subtitle: expires, sign: '+' };
};
