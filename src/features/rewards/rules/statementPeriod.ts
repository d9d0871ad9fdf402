import dayjs, { type Dayjs } from 'dayjs';

export const filterNames = ['today', 'yesterday', 'this month', 'custom ( Date Range)'] as const;
export type FilterName = (typeof filterNames)[number];
export const customFilter: FilterName = 'custom ( Date Range)';

/** Both dates have the format "YYYY-MM-DD" and are part of the range. */
export interface DateRange {
  start_date: string;
  end_date: string;
}

export const dateKeyOf = (day: Dayjs) => day.format('YYYY-MM-DD');
const rangeOf = (first: Dayjs, last = first): DateRange => ({
  start_date: dateKeyOf(first),
  end_date: dateKeyOf(last),
});

export const today = () => rangeOf(dayjs());

/** Returns the dates for a filter. For the custom filter, these are the ones that the guest has picked. */
export const periodOf = (name: FilterName, picked: DateRange): DateRange => {
  if (name === 'today') return today();
  if (name === 'yesterday') return rangeOf(dayjs().subtract(1, 'day'));
  if (name === 'this month') return rangeOf(dayjs().startOf('month'), dayjs());
  return picked;
};

/** Returns the text next to the filter button. */
export const getFilterToShow = (name: FilterName, { start_date, end_date }: DateRange) => {
  if (name !== customFilter) return name;
  return start_date === end_date ? start_date : `${start_date} - ${end_date}`;
};

/**
 * Returns the new range after the guest has pressed a day. A day before the end of the range becomes its start, and any
 * other day its end. Pressing the same day twice selects only that day.
 */
export const rangeAfterPress = (range: DateRange, day: string, previousPress?: string): DateRange => {
  if (day === previousPress) return { start_date: day, end_date: day };
  return day < range.end_date ? { ...range, start_date: day } : { ...range, end_date: day };
};
