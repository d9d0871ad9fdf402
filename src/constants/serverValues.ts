import dayjs from 'dayjs';
import type { Amount, ServerId } from './records/values';

/** The server may send the same id as a number or as a string. Two missing ids count as the same. */
export const isSameId = (one?: ServerId | null, other?: ServerId | null) => String(one ?? '') === String(other ?? '');

/** The server may send an empty record or list instead of `null`, for example if an order hasn't been rated. */
export const recordOrNull = <Record extends object>(record: Record | null | undefined) =>
  record && Object.keys(record).length > 0 ? record : null;

/**
 * Only accepts text that begins with a year. Phones can't read other formats, such as "31-12-2026", and browsers may
 * read them as another day.
 */
export const readDate = (value: Amount | null | undefined) =>
  dayjs(typeof value === 'string' && !/^\d{4}/.test(value) ? null : (value ?? null));

/** Reads when something ends. For a date without a time, that is the end of the day. */
export const readEndDate = (value: string | null | undefined) =>
  /\d:\d\d/.test(value ?? '') ? readDate(value) : readDate(value).endOf('day');

/** Returns an empty string if there is no valid date. */
export const dateText = (value: Amount | null | undefined, pattern: string) => {
  const date = readDate(value);
  return date.isValid() ? date.format(pattern) : '';
};
