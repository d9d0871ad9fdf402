import dayjs, { type Dayjs } from 'dayjs';

export const filterNames = ['today', 'yesterday', 'this month', 'custom ( Date Range)'] as const;
export type FilterName = (typeof filterNames)[number];
export const customFilter: FilterName = 'custom ( Date Range)';

/** Both days as "YYYY-MM-DD", and both included. */
export interface DateRange {
  start_date: string;
  end_date: string;
}

const textOf = (day: Dayjs) => day.format('YYYY-MM-DD');
const rangeOf = (first: Dayjs, last = first): DateRange => ({ start_date: textOf(first), end_date: textOf(last) });

export const today = () => rangeOf(dayjs());
export const thisMonth = () => rangeOf(dayjs().startOf('month'), dayjs());

/** The days that a filter stands for. The custom one has none but those that the guest picks. */
export const periodOf = (name: FilterName, picked: DateRange): DateRange => {
  if (name === 'today') return today();
  if (name === 'yesterday') return rangeOf(dayjs().subtract(1, 'day'));
  return name === 'this month' ? thisMonth() : picked;
};

/** What stands beside the filter button. */
export const getFilterToShow = (name: FilterName, { start_date, end_date }: DateRange) => {
  if (name !== customFilter) return name;
  return start_date === end_date ? start_date : `${start_date} - ${end_date}`;
};

/**
 * The range after a press on a day: one before its end moves its start, any other one its end. Two presses in a row on
 * the same day choose that day alone.
 */
export const rangeAfterPress = (range: DateRange, day: string, previousPress?: string): DateRange => {
  if (day === previousPress) return { start_date: day, end_date: day };
  return day < range.end_date ? { ...range, start_date: day } : { ...range, end_date: day };
};
