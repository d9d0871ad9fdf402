import dayjs from 'dayjs';
import { useState } from 'react';
import { CentredModal } from '@/ui/layout/CentredModal';
import { appColors } from '@/ui/tokens/colors';
import type { DatePickerProps } from './DatePicker.types';
import { DatePickerCard } from './DatePickerCard';

const dayOf = (date?: Date) => date && dayjs(date).format('YYYY-MM-DD');

const Field = ({ label, date, onConfirm, onClose, minimumDate, maximumDate }: Omit<DatePickerProps, 'isVisible'>) => {
  const [day, setDay] = useState(dayOf(date) ?? '');
  return (
    <DatePickerCard
      title={label}
      onCancel={onClose}
      // `day` is empty while the date is incomplete.
      onConfirm={() => (day ? onConfirm(dayjs(day).toDate()) : onClose())}
    >
      <input
        type="date"
        aria-label={label}
        value={day}
        min={dayOf(minimumDate)}
        max={dayOf(maximumDate)}
        onChange={({ target }) => setDay(target.value)}
        style={{
          height: 46,
          padding: '0 12px',
          border: `1px solid ${appColors.cc9c9c9}`,
          borderRadius: 8,
          background: appColors.cfff,
          font: '16px system-ui',
        }}
      />
    </DatePickerCard>
  );
};

/** Lets guests choose a day with the browser's own date field. */
export const DatePicker = ({ isVisible, ...picker }: DatePickerProps) => (
  <CentredModal isVisible={isVisible} onClose={picker.onClose} label={picker.label}>
    <Field {...picker} />
  </CentredModal>
);
