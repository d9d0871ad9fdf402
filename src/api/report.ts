import { isAxiosError } from 'axios';
import { crashes } from '@/platform/crashes';

type Detail = boolean | number | string | null | undefined;

/** Modes, states and kinds are single words; names, addresses and keys hardly ever are. */
const isSafe = (detail: Detail) => typeof detail !== 'string' || /^[a-z_-]{1,30}$/i.test(detail);

const pathOf = (url = '') => url.replace(/^[a-z][a-z\d+.-]*:\/\/[^/?#]*/i, '').replace(/[?#].*/s, '');

/** An error of the HTTP client holds the whole request, login and card number included: only this much is passed on. */
const requestDetails = (error: unknown) =>
  isAxiosError(error)
    ? { method: error.config?.method?.toUpperCase(), path: pathOf(error.config?.url), status: error.response?.status }
    : {};

const textOf = (error: unknown) => {
  if (typeof error === 'string') return error;
  if (typeof error !== 'object' || error === null) return '';
  if ('message' in error) return String(error.message);
  return 'msg' in error ? String(error.msg) : '';
};

const plainError = (tag: string, error: unknown) =>
  error instanceof Error && !isAxiosError(error) ? error : new Error(textOf(error) || tag);

/**
 * Tells the crash reporter of a failure that the app has dealt with. `tag` names the place. Of `extra`, ids,
 * switches and single words arrive; other texts and whole records stay here, since they may be personal.
 */
export const report = (tag: string, error: unknown, extra: { [name: string]: Detail } = {}) => {
  const details = Object.entries(extra).filter(([, detail]) => isSafe(detail));
  crashes.capture(tag, plainError(tag, error), { ...requestDetails(error), ...Object.fromEntries(details) });
};
