import { isSilence } from '@/api/answers';
import type { ApiResult } from '@/api/client';
import { isLoginExpired } from '@/features/account/rules/isLoginExpired';

/**
 * False if there was no usable response, or if the server no longer accepts the login. Neither says anything about what
 * the guest has or has paid.
 */
export const isReliableReply = (reply: ApiResult) => !isSilence(reply) && !isLoginExpired(reply);
