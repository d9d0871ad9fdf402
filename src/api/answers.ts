import type { ApiResult } from './results';

/** "Request timeout", "too early" and "too many requests" mean that the server hasn't processed the request. */
const unprocessedStatuses = [408, 425, 429];

/**
 * True if there is no usable answer from the server: the connection failed, a hotspot or proxy responded instead, or
 * the server was overloaded or crashed. The request may still have been processed, so money may have been taken or an
 * order placed.
 */
export const isSilence = ({ success, isNetworkError, error }: ApiResult) => {
  if (success) return false;
  if (isNetworkError || !error) return true;
  const status = Number(error.status);
  return status >= 500 || unprocessedStatuses.includes(status);
};

/** True if the server itself has rejected the request. */
export const isRefusal = (result: ApiResult) => !result.success && !isSilence(result);

/** True if the server no longer accepts the login, for example after a logout whose response was lost. */
export const isLoginExpired = ({ statusCode }: ApiResult) => statusCode === 401;

/**
 * False if there was no usable response, or if the server no longer accepts the login. Either way, the response says
 * nothing about the guest's data, such as their table or whether a payment has succeeded.
 */
export const isReliableReply = (reply: ApiResult) => !isSilence(reply) && !isLoginExpired(reply);
