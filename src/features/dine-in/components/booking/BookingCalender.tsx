import dayjs, { type Dayjs } from 'dayjs';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { MonthGrid } from '@/ui/forms/MonthGrid';
import { Back, ForwardArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface BookingCalenderProps {
  /** "YYYY-MM-DD" */
  selectedDate: string;
  setSelectedDateValue: (date: string) => void;
}

const CHIP = 108;
const keyOf = (month: Dayjs) => month.format('MMM-YYYY');

/** The months of three years, and of a further one as soon as the guest comes to an end. */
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
  return Array.from({ length: (years.last - years.first + 1) * 12 }, (_, place) => start.add(place, 'month'));
};

/** A strip of months above the days of the chosen one. */
export const BookingCalender = ({ selectedDate, setSelectedDateValue }: BookingCalenderProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const selected = dayjs(selectedDate);
  const months = useMonths(selected);
  const place = months.findIndex((month) => month.isSame(selected, 'month'));
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  const [stripWidth, setStripWidth] = useState(0);
  useEffect(() => {
    if (stripWidth) strip.current?.scrollTo({ x: place * CHIP - (stripWidth - CHIP) / 2 });
  }, [place, stripWidth]);

  const pick = (day: Dayjs) => setSelectedDateValue(day.format('YYYY-MM-DD'));
  const pickMonth = (month: Dayjs) => pick(month.startOf('month'));
  return (
    <View>
      <View style={styles.header}>
        <AppTouchable
          aria-label={label('previous_month', 'Previous month')}
          hitSlop={0}
          onPress={() => pickMonth(selected.subtract(1, 'month'))}
          style={styles.arrow}
        >
          <Back fill={appColors.c293142} />
        </AppTouchable>
        <ScrollView
          ref={strip}
          horizontal
          showsHorizontalScrollIndicator={false}
          onLayout={({ nativeEvent }) => setStripWidth(nativeEvent.layout.width)}
        >
          {months.map((month) => {
            const isCurrent = month.isSame(selected, 'month');
            return (
              <AppTouchable
                key={keyOf(month)}
                aria-selected={isCurrent}
                hitSlop={0}
                onPress={() => pickMonth(month)}
                style={[styles.chip, isCurrent && { backgroundColor: brandColor }]}
              >
                <AppText size={16} color={isCurrent ? appColors.cfff : appColors.c9A9A9A}>
                  {month.format('MMM YYYY')}
                </AppText>
              </AppTouchable>
            );
          })}
        </ScrollView>
        <AppTouchable
          aria-label={label('next_month', 'Next month')}
          hitSlop={0}
          onPress={() => pickMonth(selected.add(1, 'month'))}
          style={styles.arrow}
        >
          <ForwardArrowSvg fill={appColors.c293142} />
        </AppTouchable>
      </View>
      <MonthGrid
        month={selected}
        markOf={(day) => (day.isSame(selected, 'day') ? 'chosen' : undefined)}
        onPressDay={pick}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  arrow: { width: 45, height: 44, alignItems: 'center', justifyContent: 'center' },
  chip: { width: CHIP, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
});
