import dayjs from 'dayjs';
import type { Amount, ServerId } from './records/values';

/** Ids come as numbers and as digits. Two that are missing count as the same. */
export const isSameId = (one?: ServerId | null, other?: ServerId | null) => String(one ?? '') === String(other ?? '');

/** Where there is none, no pass, rating or table session, say, the platform may send an empty record, or a list. */
export const recordOrNull = <Record extends object>(record: Record | null | undefined) =>
  record && Object.keys(record).length > 0 ? record : null;

/**
 * Only a text that begins with the year is a date. Browsers guess at others, which phones can't read, or take for another
 * day: "31-12-2026" for one in the year 37.
 */
export const readDate = (value: Amount | null | undefined) =>
  dayjs(typeof value === 'string' && !/^\d{4}/.test(value) ? null : (value ?? null));

/** When something ends: a day without a time counts whole. */
export const readEnd = (value: string | null | undefined) =>
  /\d:\d\d/.test(value ?? '') ? readDate(value) : readDate(value).endOf('day');

/** Empty where there is no date. */
export const dateText = (value: Amount | null | undefined, pattern: string) => {
  const date = readDate(value);
  return date.isValid() ? date.format(pattern) : '';
};
