import type { ApiResult } from '@/api/client';

/** How a payment went, as far as an answer tells. "unclear": whoever was asked won't say more. */
export type Outcome = 'paid' | 'refused' | 'pending' | 'unclear' | 'silence';

/**
 * The platform itself has said nothing: the line was lost, something on the way answered in its place, or it broke down
 * over the request. None of this tells whether money has moved or an order exists.
 */
export const isSilence = ({ success, isNetworkError, error }: ApiResult) =>
  !success && (isNetworkError || !error?.data || Number(error.status) >= 500);

/** The platform itself has said no. */
export const isRefusal = (result: ApiResult) => !result.success && !isSilence(result);
