/** Accepts "HH:mm" with or without seconds. */
export const isTime = (time: string | null | undefined): time is string => /^\d{1,2}:\d\d/.test(time ?? '');

/** Converts "HH:mm" to a 12-hour time. */
export const toClockTime = (time: string) => {
  const [hours = 0, minute = 0] = time.split(':').map(Number);
  return { hour: hours % 12 || 12, minute, period: hours < 12 ? ('am' as const) : ('pm' as const) };
};
export type ClockTime = ReturnType<typeof toClockTime>;

export const set24HoursTime = ({ hour, minute, period }: ClockTime) => {
  const hours = (hour % 12) + (period === 'pm' ? 12 : 0);
  return [hours, minute].map((part) => String(part).padStart(2, '0')).join(':');
};

/** Returns a string such as "08:00 PM", or an empty one if the time is missing or invalid. */
export const clockText = (time: string | null | undefined) => {
  if (!isTime(time)) return '';
  const { hour, minute, period } = toClockTime(time);
  return `${String(hour).padStart(2, '0')}:${String(minute).padStart(2, '0')} ${period.toUpperCase()}`;
};
