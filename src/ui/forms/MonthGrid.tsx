import dayjs, { type Dayjs } from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface MonthGridProps {
  /** Any day of the month to show. */
  month: Dayjs;
  isChosen: (day: Dayjs) => boolean;
  onPressDay: (day: Dayjs) => void;
  isDisabled?: (day: Dayjs) => boolean;
}

// 1 January 2024 was a Monday.
const weekdays = Array.from({ length: 7 }, (_, day) => dayjs('2024-01-01').add(day, 'day').format('dd'));

/** A calendar of one month. Weeks start on Monday. */
export const MonthGrid = ({ month, isChosen, onPressDay, isDisabled }: MonthGridProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const firstDay = month.startOf('month');
  // `day()` counts from Sunday, but the grid starts with Monday.
  const emptyCells = (firstDay.day() + 6) % 7;
  const days = Array.from({ length: month.daysInMonth() }, (_, index) => firstDay.add(index, 'day'));
  return (
    <View role="radiogroup" style={styles.grid}>
      {weekdays.map((name) => (
        <View key={name} aria-hidden style={styles.cell}>
          <AppText size={12} color={appColors.crgba062}>
            {name}
          </AppText>
        </View>
      ))}
      {Array.from({ length: emptyCells }, (_, index) => (
        <View key={index} style={styles.cell} />
      ))}
      {days.map((day) => {
        const isSelected = isChosen(day);
        const isUnavailable = isDisabled?.(day) ?? false;
        return (
          <AppTouchable
            key={day.date()}
            role="radio"
            aria-label={day.format('D MMMM YYYY')}
            aria-checked={isSelected}
            disabled={isUnavailable}
            hitSlop={0}
            onPress={() => onPressDay(day)}
            style={styles.cell}
          >
            <View style={[styles.day, isSelected && { backgroundColor: brandColor }]}>
              <AppText
                size={15}
                type={isSelected ? 'engsemibold' : 'medium'}
                color={isSelected ? appColors.cfff : isUnavailable ? appColors.ccbcbcb : appColors.c293142}
              >
                {day.date()}
              </AppText>
            </View>
          </AppTouchable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / 7}%`, height: 42, alignItems: 'center', justifyContent: 'center' },
  day: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
});
