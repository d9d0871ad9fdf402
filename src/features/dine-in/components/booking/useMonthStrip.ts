import dayjs, { type Dayjs } from 'dayjs';
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { dimensions } from '@/ui/tokens/dimensions';

/** For the buttons on both sides of the strip. */
export const ARROW_WIDTH = 45;
const PAGE_MARGIN = 16;
/** Exactly three months fit into the strip. */
export const MONTH_WIDTH = (dimensions.fullWidth - 2 * (PAGE_MARGIN + ARROW_WIDTH)) / 3;
const YEAR_WIDTH = 12 * MONTH_WIDTH;
/** The strip is treated as scrolled to the end within this distance, because scroll positions aren't exact. */
const END_TOLERANCE = 9;

/** Starts with three years, and adds one when the guest selects the first or last month or scrolls to either end. */
const useMonths = (selected: Dayjs) => {
  const [years, setYears] = useState({ first: selected.year() - 1, last: selected.year() + 1 });
  // There is always a month before and after the selected one.
  const first = Math.min(years.first, selected.subtract(1, 'month').year());
  const last = Math.max(years.last, selected.add(1, 'month').year());
  if (first < years.first || last > years.last) setYears({ first, last });
  const start = dayjs(`${years.first}-01-01`);
  return {
    months: Array.from({ length: (years.last - years.first + 1) * 12 }, (_, index) => start.add(index, 'month')),
    firstYear: years.first,
    addPreviousYearData: () => setYears({ ...years, first: years.first - 1 }),
    addNextYear: () => setYears({ ...years, last: years.last + 1 }),
  };
};

/** Scrolls to the selected month, and adds years at both ends so that guests can always keep scrolling. */
export const useMonthStrip = (selected: Dayjs) => {
  const { months, firstYear, addPreviousYearData, addNextYear } = useMonths(selected);
  const ref = useRef<ComponentRef<typeof ScrollView>>(null);
  const isAtStart = useRef(true);
  const [width, setWidth] = useState(0);

  const index = months.findIndex((month) => month.isSame(selected, 'month'));
  const scrollToSelectedMonth = useEffectEvent(() => {
    if (width) ref.current?.scrollTo({ x: index * MONTH_WIDTH - (width - MONTH_WIDTH) / 2 });
  });
  const month = selected.format('YYYY-MM');
  useEffect(() => scrollToSelectedMonth(), [month, width]);

  // When a year is added at the start, scroll by its width so that the visible months stay where they are.
  const keepVisibleMonths = useEffectEvent(() => {
    if (width && isAtStart.current) ref.current?.scrollTo({ x: YEAR_WIDTH, animated: false });
  });
  useEffect(() => keepVisibleMonths(), [firstYear]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isNowAtStart = contentOffset.x <= 0;
    if (isNowAtStart && !isAtStart.current) addPreviousYearData();
    isAtStart.current = isNowAtStart;
    const isAtEnd = contentOffset.x + layoutMeasurement.width >= contentSize.width - END_TOLERANCE;
    if (isAtEnd) addNextYear();
  };
  return { months, ref, onScroll, setWidth };
};
