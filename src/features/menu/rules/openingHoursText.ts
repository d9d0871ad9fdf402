import type { OutletTimeSlot } from '@/constants/records/outlet';

type Hours = Pick<OutletTimeSlot, 'start_time' | 'end_time'>;
type Label = (key: string, fallback?: string) => string;

/** "18:00:00" becomes "06:00 PM". */
const timeText = (time: string) => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  const hour = String(hours % 12 || 12).padStart(2, '0');
  return `${hour}:${String(minutes).padStart(2, '0')} ${hours % 24 < 12 ? 'AM' : 'PM'}`;
};

const startsAtMidnight = ({ start_time }: Hours) => timeText(start_time) === '12:00 AM';
const endsAtMidnight = ({ end_time }: Hours) => timeText(end_time) === '11:59 PM';

/** The server splits hours past midnight into two slots. Shows them as one. */
const joinAtMidnight = (slots: Hours[]): Hours[] => {
  const morning = slots.find(startsAtMidnight);
  const evening = slots.find(endsAtMidnight);
  if (slots.length < 2 || !morning || !evening) return slots;
  const others = slots.filter((slot) => slot !== morning && slot !== evening);
  return [...others, { start_time: evening.start_time, end_time: morning.end_time }];
};

export const openingHoursText = (slots: Hours[], label: Label) =>
  joinAtMidnight(slots)
    .map((slot) =>
      startsAtMidnight(slot) && endsAtMidnight(slot)
        ? label('open_24_hours', 'Open 24 hours')
        : `${timeText(slot.start_time)} ${label('to')} ${timeText(slot.end_time)}`,
    )
    .join(',');
