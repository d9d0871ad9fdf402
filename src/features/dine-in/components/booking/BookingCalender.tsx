import dayjs, { type Dayjs } from 'dayjs';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { MonthGrid } from '@/ui/forms/MonthGrid';
import { Back } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { ARROW_WIDTH, MONTH_WIDTH, useMonthStrip } from './useMonthStrip';

interface BookingCalenderProps {
  /** "YYYY-MM-DD" */
  selectedDate: string;
  setSelectedDateValue: (date: string) => void;
}

/** A strip of months, with the days of the selected month below. */
export const BookingCalender = ({ selectedDate, setSelectedDateValue }: BookingCalenderProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const selected = dayjs(selectedDate);
  const { months, ref, onScroll, setWidth } = useMonthStrip(selected);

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
          ref={ref}
          role="tablist"
          horizontal
          showsHorizontalScrollIndicator={false}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          onScroll={onScroll}
          scrollEventThrottle={50}
        >
          {months.map((month) => {
            const isCurrent = month.isSame(selected, 'month');
            return (
              <AppTouchable
                key={month.format('MMM-YYYY')}
                role="tab"
                aria-selected={isCurrent}
                hitSlop={0}
                onPress={() => pickMonth(month)}
                style={[styles.chip, isCurrent && { backgroundColor: brandColor }]}
              >
                <AppText
                  size={16}
                  numberOfLines={1}
                  adjustsFontSizeToFit
                  color={isCurrent ? appColors.cfff : appColors.c9A9A9A}
                >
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
          style={[styles.arrow, styles.forward]}
        >
          <Back fill={appColors.c293142} />
        </AppTouchable>
      </View>
      <MonthGrid month={selected} isChosen={(day) => day.isSame(selected, 'day')} onPressDay={pick} />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  arrow: { width: ARROW_WIDTH, height: 44, alignItems: 'center', justifyContent: 'center' },
  forward: { transform: [{ rotate: '180deg' }] },
  chip: {
    width: MONTH_WIDTH,
    height: 36,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
  },
});
