import dayjs from 'dayjs';
import type { Amount, ServerId } from './records/values';

/** The server may send the same id as a number or as a string. Two missing ids count as the same. */
export const isSameId = (first?: ServerId | null, second?: ServerId | null) =>
  String(first ?? '') === String(second ?? '');

/** The server may send an empty record or list instead of `null`, for example if an order hasn't been rated. */
export const recordOrNull = <Value extends object>(record: Value | null | undefined) =>
  record && Object.keys(record).length > 0 ? record : null;

/**
 * Only accepts text that begins with a year. Phones can't read other formats, such as "31-12-2026", and browsers may
 * read them as another day.
 */
export const readDate = (value: Amount | null | undefined) => {
  const isOtherFormat = typeof value === 'string' && !/^\d{4}/.test(value);
  // `null` is an invalid date, but `undefined` would be the current time.
  return dayjs(isOtherFormat ? null : (value ?? null));
};

/** Reads when something ends. For a date without a time, that is the end of the day. */
export const readEndDate = (value: string | null | undefined) => {
  const hasTime = /\d:\d\d/.test(value ?? '');
  return hasTime ? readDate(value) : readDate(value).endOf('day');
};

/** Returns an empty string if there is no valid date. */
export const dateText = (value: Amount | null | undefined, pattern: string) => {
  const date = readDate(value);
  return date.isValid() ? date.format(pattern) : '';
};
