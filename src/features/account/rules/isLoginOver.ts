import type { ApiResult } from '@/api/client';

/** The server does not know the login any more. What ended it may have been a request whose answer was lost. */
export const isLoginOver = ({ statusCode }: ApiResult) => statusCode === 401;
