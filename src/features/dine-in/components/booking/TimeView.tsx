import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { type ClockTime, set24HoursTime, toClockTime } from '../../rules/bookingTime';
import { Wheel } from './Wheel';

const hours = Array.from({ length: 12 }, (_, hour) => hour + 1);
const minutes = Array.from({ length: 60 }, (_, minute) => minute);

interface TimeViewProps {
  /** "HH:mm" */
  selectedTime: string;
  /** Takes a function, because both wheels can turn at once and neither may undo what the other has changed. */
  setSelectedTimeValue: (change: (time: string) => string) => void;
}

export const TimeView = ({ selectedTime, setSelectedTimeValue }: TimeViewProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const time = toClockTime(selectedTime);
  const change = (part: Partial<ClockTime>) =>
    setSelectedTimeValue((latest) => set24HoursTime({ ...toClockTime(latest), ...part }));
  return (
    <View style={styles.row}>
      <View style={styles.clock}>
        <Wheel name={label('hour', 'Hour')} values={hours} selected={time.hour} onSelect={(hour) => change({ hour })} />
        <AppText size={21} type="bold" color={appColors.c293142}>
          :
        </AppText>
        <Wheel
          name={label('minute', 'Minute')}
          values={minutes}
          selected={time.minute}
          onSelect={(minute) => change({ minute })}
        />
      </View>
      <View role="radiogroup" style={styles.periods}>
        {(['am', 'pm'] as const).map((period) => {
          const isSelected = period === time.period;
          return (
            <AppTouchable
              key={period}
              role="radio"
              aria-checked={isSelected}
              hitSlop={0}
              onPress={() => change({ period })}
              style={[styles.period, isSelected && styles.selected]}
            >
              <AppText size={16} type="engsemibold" uppercase color={isSelected ? brandColor : appColors.c9A9A9A}>
                {period}
              </AppText>
            </AppTouchable>
          );
        })}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  clock: {
    flex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 12,
    backgroundColor: appColors.cf3f3f3,
  },
  periods: { flex: 0.8, padding: 4, borderRadius: 12, backgroundColor: appColors.cf3f3f3 },
  period: { flex: 1, minHeight: 42, alignItems: 'center', justifyContent: 'center', borderRadius: 9 },
  selected: { backgroundColor: appColors.cfff },
});
