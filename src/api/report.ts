import { isAxiosError } from 'axios';
import { crashes } from '@/platform/crashes';

type Detail = boolean | number | string | null | undefined;

/** Single words are modes, states and the like. Full names, addresses and keys rarely look like that. */
const isImpersonal = (detail: Detail) => typeof detail !== 'string' || /^[a-z_-]{1,30}$/i.test(detail);

const pathOf = (url = '') => url.replace(/^[a-z][a-z\d+.-]*:\/\/[^/?#]*/i, '').replace(/[?#].*/s, '');

/** Axios errors contain the whole request, including the auth token and card numbers, so only report these fields. */
const requestDetails = (error: unknown) =>
  isAxiosError(error)
    ? { method: error.config?.method?.toUpperCase(), path: pathOf(error.config?.url), status: error.response?.status }
    : {};

const textOf = (error: unknown) => {
  if (typeof error === 'string') return error;
  if (typeof error !== 'object' || error === null) return '';
  if ('message' in error) return String(error.message);
  // The results of failed requests have a `msg`.
  return 'msg' in error ? String(error.msg) : '';
};

const plainError = (tag: string, error: unknown) =>
  error instanceof Error && !isAxiosError(error) ? error : new Error(textOf(error) || tag);

/**
 * Sends a handled failure to the crash reporter. `tag` says where it happened. Only numbers, booleans and single words
 * from `extra` are sent, because longer strings may contain personal data.
 */
export const report = (tag: string, error: unknown, extra: { [name: string]: Detail } = {}) => {
  const details = Object.entries(extra).filter(([, detail]) => isImpersonal(detail));
  crashes.capture(tag, plainError(tag, error), { ...requestDetails(error), ...Object.fromEntries(details) });
};
