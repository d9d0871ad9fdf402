import dayjs, { type Dayjs } from 'dayjs';
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { dimensions } from '@/ui/tokens/dimensions';

/** Of the buttons beside the strip. */
export const ARROW = 45;
const PAGE_MARGIN = 16;
/** Three months fill the strip: none is cut. */
export const CHIP = (dimensions.fullWidth - 2 * (PAGE_MARGIN + ARROW)) / 3;
const YEAR = 12 * CHIP;

/** Three years, and a further one as soon as the guest chooses or looks at an end of the strip. */
const useMonths = (current: Dayjs) => {
  const [years, setYears] = useState({ first: current.year() - 1, last: current.year() + 1 });
  const isFirst = current.month() === 0 && current.year() <= years.first;
  const isLast = current.month() === 11 && current.year() >= years.last;
  const isOutside = current.year() < years.first || current.year() > years.last;
  if (isFirst || isLast || isOutside) {
    setYears({
      first: Math.min(years.first, current.year() - (isFirst ? 1 : 0)),
      last: Math.max(years.last, current.year() + (isLast ? 1 : 0)),
    });
  }
  const start = dayjs(`${years.first}-01-01`);
  return {
    months: Array.from({ length: (years.last - years.first + 1) * 12 }, (_, place) => start.add(place, 'month')),
    firstYear: years.first,
    addPreviousYearData: () => setYears({ ...years, first: years.first - 1 }),
    addNextYear: () => setYears({ ...years, last: years.last + 1 }),
  };
};

/** The months above the calendar: the chosen one is brought to the middle, and neither end is ever reached. */
export const useMonthStrip = (selected: Dayjs) => {
  const { months, firstYear, addPreviousYearData, addNextYear } = useMonths(selected);
  const ref = useRef<ComponentRef<typeof ScrollView>>(null);
  const isAtStart = useRef(true);
  const [width, setWidth] = useState(0);

  const place = months.findIndex((month) => month.isSame(selected, 'month'));
  const scrollToSelectedMonth = useEffectEvent(() => {
    if (width) ref.current?.scrollTo({ x: place * CHIP - (width - CHIP) / 2 });
  });
  const month = selected.format('YYYY-MM');
  useEffect(() => scrollToSelectedMonth(), [month, width]);

  // What the guest looks at stays under their finger when a year comes in front of it.
  const keepPlace = useEffectEvent(() => {
    if (width && isAtStart.current) ref.current?.scrollTo({ x: YEAR, animated: false });
  });
  useEffect(() => keepPlace(), [firstYear]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isNowAtStart = contentOffset.x <= 0;
    if (isNowAtStart && !isAtStart.current) addPreviousYearData();
    isAtStart.current = isNowAtStart;
    if (layoutMeasurement.width + contentOffset.x >= contentSize.width - 9) addNextYear();
  };
  return { months, ref, onScroll, setWidth };
};
