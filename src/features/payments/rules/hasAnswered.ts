import { isSilence } from '@/api/answers';
import type { ApiResult } from '@/api/client';
import { isLoginOver } from '@/features/account/rules/isLoginOver';

/** Without an answer a list is not empty, but missing. Whoever doesn't know the guest can't say what they have. */
export const hasAnswered = (reply: ApiResult) => !isSilence(reply) && !isLoginOver(reply);
