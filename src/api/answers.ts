import type { ApiResult } from './client';

/** The server was too busy, or too slow, to look at the request. */
const unheard = [408, 425, 429];

/**
 * The platform itself has said nothing: the line was lost, something on the way answered in its place, or it broke down
 * over the request. None of this tells whether money has moved or an order exists.
 */
export const isSilence = ({ success, isNetworkError, error }: ApiResult) =>
  !success && (isNetworkError || !error || unheard.includes(Number(error.status)) || Number(error.status) >= 500);

/** The platform itself has said no. */
export const isRefusal = (result: ApiResult) => !result.success && !isSilence(result);
