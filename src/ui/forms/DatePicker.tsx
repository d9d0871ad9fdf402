import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useEffectEvent, useState } from 'react';
import { system } from '@/platform/system';
import { CentredModal } from '@/ui/layout/CentredModal';
import type { DatePickerProps } from './DatePicker.types';
import { DatePickerCard } from './DatePickerCard';

/** Only mounted while the picker is open, so that it always starts with `date`. */
const Wheels = ({ label, date, onConfirm, onClose, ...limits }: Omit<DatePickerProps, 'isVisible'>) => {
  const [chosen, setChosen] = useState(date);
  return (
    <DatePickerCard title={label} onCancel={onClose} onConfirm={() => onConfirm(chosen)}>
      <DateTimePicker
        {...limits}
        mode="date"
        display="spinner"
        themeVariant="light"
        value={chosen}
        onValueChange={(_, next) => setChosen(next)}
      />
    </DatePickerCard>
  );
};

const IosDatePicker = ({ isVisible, ...picker }: DatePickerProps) => (
  <CentredModal isVisible={isVisible} onClose={picker.onClose} label={picker.label}>
    <Wheels {...picker} />
  </CentredModal>
);

/** Opens Android's own dialog. */
const AndroidDatePicker = ({ isVisible, date, onConfirm, onClose, minimumDate, maximumDate }: DatePickerProps) => {
  const open = useEffectEvent(() =>
    DateTimePickerAndroid.open({
      minimumDate,
      maximumDate,
      mode: 'date',
      value: date,
      onValueChange: (_, chosen) => onConfirm(chosen),
      onDismiss: onClose,
    }),
  );
  useEffect(() => {
    if (!isVisible) return;
    open();
    return () => void DateTimePickerAndroid.dismiss('date');
  }, [isVisible]);
  return null;
};

/** Lets guests choose a day with the phone's own date picker. */
export const DatePicker = system === 'ios' ? IosDatePicker : AndroidDatePicker;
