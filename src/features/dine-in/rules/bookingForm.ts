import dayjs from 'dayjs';
import { readNumber } from '@/constants/readNumber';
import type { TableBookingForm, TableBookingRequestData } from '@/constants/records/table';
import { dateText } from '@/constants/serverValues';
import { isTime, set24HoursTime, toClockTime } from './bookingTime';

/** Returns the form's initial values. Missing or invalid fields of a booking get the defaults of a new one. */
export const bookingForm = (booking?: TableBookingRequestData | null): TableBookingForm => ({
  number_of_persons: readNumber(booking?.number_of_persons) || 1,
  date: dateText(booking?.date, 'YYYY-MM-DD') || dayjs().format('YYYY-MM-DD'),
  time: isTime(booking?.time) ? set24HoursTime(toClockTime(booking.time)) : dayjs().format('HH:mm'),
  comment: booking?.comment ?? '',
});
