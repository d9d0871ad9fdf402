import type { ApiResult } from './client';

/** Timeout, too early and too many requests. With these, the server hasn't processed the request. */
const unprocessedStatuses = [408, 425, 429];

/**
 * True if there is no usable answer from the server: the connection failed, a hotspot or proxy responded instead, or
 * the server was overloaded or crashed. The request may still have been processed, so money may have been taken or an
 * order placed.
 */
export const isSilence = ({ success, isNetworkError, error }: ApiResult) =>
  !success &&
  (isNetworkError || !error || unprocessedStatuses.includes(Number(error.status)) || Number(error.status) >= 500);

/** True if the server itself has rejected the request. */
export const isRefusal = (result: ApiResult) => !result.success && !isSilence(result);
