import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { MonthGrid } from '@/ui/forms/MonthGrid';
import { Back } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { IS_HAS_HEIGHT_GREATER } from '@/ui/tokens/dimensions';
import { dateKeyOf, type DateRange, rangeAfterPress } from '../../rules/statementPeriod';

interface CalenderViewProps {
  isShowCalenderView: boolean;
  setIsShowCalenderView: (isShown: boolean) => void;
  selectedDateRange: DateRange;
  setSelectedDateRange: (range: DateRange) => void;
  apiCallOnFilterChange: () => void;
}

interface MonthsProps {
  range: DateRange;
  onPressDay: (day: Dayjs) => void;
}

/** A separate component, so that the calendar always opens with the current month. */
const Months = ({ range, onPressDay }: MonthsProps) => {
  const label = useLabel();
  const [month, setMonth] = useState(dayjs);
  const arrow = (months: number, name: string) => (
    <AppTouchable
      aria-label={name}
      hitSlop={0}
      onPress={() => setMonth(month.add(months, 'month'))}
      style={styles.arrow}
    >
      <View style={months > 0 && styles.forward}>
        <Back fill={appColors.c000} width={15} height={15} />
      </View>
    </AppTouchable>
  );
  return (
    <>
      <View style={styles.header}>
        {arrow(-1, label('previous_month', 'Previous month'))}
        <AppText size={16} type="engsemibold">
          {month.format('MMMM YYYY')}
        </AppText>
        {arrow(1, label('next_month', 'Next month'))}
      </View>
      <MonthGrid
        month={month}
        isChosen={(day) => dateKeyOf(day) >= range.start_date && dateKeyOf(day) <= range.end_date}
        isDisabled={(day) => day.isAfter(dayjs(), 'day')}
        onPressDay={onPressDay}
      />
    </>
  );
};

/** Lets the guest pick a range of days, up to today. */
export const CalenderView = ({
  isShowCalenderView,
  setIsShowCalenderView,
  selectedDateRange,
  setSelectedDateRange,
  apiCallOnFilterChange,
}: CalenderViewProps) => {
  const label = useLabel();
  const [previousPress, setPreviousPress] = useState<string>();
  const close = () => setIsShowCalenderView(false);

  const onDayPress = (pressed: Dayjs) => {
    const day = dateKeyOf(pressed);
    setSelectedDateRange(rangeAfterPress(selectedDateRange, day, previousPress));
    setPreviousPress(day);
  };
  return (
    <BottomSheet
      isVisible={isShowCalenderView}
      onClose={close}
      label={label('customdate', 'custom ( Date Range)')}
      showMs={300}
      hideMs={10}
      height={IS_HAS_HEIGHT_GREATER ? '60%' : '75%'}
      style={styles.sheet}
      contentStyle={styles.content}
      footer={
        <View style={styles.footer}>
          <AppButton
            title={label('filter', 'filter').toUpperCase()}
            onPress={() => {
              close();
              apiCallOnFilterChange();
            }}
          />
        </View>
      }
    >
      <Months range={selectedDateRange} onPressDay={onDayPress} />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  content: { paddingTop: 8, paddingHorizontal: 15 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  forward: { transform: [{ rotate: '180deg' }] },
  footer: { paddingTop: 8, paddingHorizontal: 15, paddingBottom: 15 },
});
