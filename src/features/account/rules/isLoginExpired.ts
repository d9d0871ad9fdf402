import type { ApiResult } from '@/api/client';

/** Returns true if the server no longer accepts the login, for example after a logout whose response was lost. */
export const isLoginExpired = ({ statusCode }: ApiResult) => statusCode === 401;
