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

const weekdays = Array.from({ length: 7 }, (_, day) => dayjs('2024-01-01').add(day, 'day').format('dd'));

/** A calendar of one month. Weeks start on Monday. */
export const MonthGrid = ({ month, isChosen, onPressDay, isDisabled }: MonthGridProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const first = month.startOf('month');
  const emptyCells = (first.day() + 6) % 7;
  const days = Array.from({ length: emptyCells + month.daysInMonth() }, (_, index) =>
    index < emptyCells ? null : first.add(index - emptyCells, 'day'),
  );
  return (
    <View role="radiogroup" style={styles.grid}>
      {weekdays.map((name) => (
        <View key={name} aria-hidden style={styles.cell}>
          <AppText size={12} color={appColors.crgba062}>
            {name}
          </AppText>
        </View>
      ))}
      {days.map((day, index) => {
        if (!day) return <View key={index} style={styles.cell} />;
        const isMarked = isChosen(day);
        const isOff = isDisabled?.(day) ?? false;
        return (
          <AppTouchable
            key={index}
            role="radio"
            aria-label={day.format('D MMMM YYYY')}
            aria-checked={isMarked}
            disabled={isOff}
            hitSlop={0}
            onPress={() => onPressDay(day)}
            style={styles.cell}
          >
            <View style={[styles.day, isMarked && { backgroundColor: brandColor }]}>
              <AppText
                size={15}
                type={isMarked ? 'engsemibold' : 'medium'}
                color={isMarked ? appColors.cfff : isOff ? appColors.ccbcbcb : appColors.c293142}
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
