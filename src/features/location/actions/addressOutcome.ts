import type { ApiFailure } from '@/api/client';
import { isLoginOver } from '@/features/account/rules/isLoginOver';
import { label } from '@/shell/label';

/** How a change of the saved addresses ended. A failure brings the text that tells the guest. */
export type AddressOutcome =
  | { isDone: true }
  | {
      isDone: false;
      message: string;
      /** Nothing was sent: the guest has to choose a place on the map first. */
      isPointMissing?: boolean;
      /** The server does not know the guest any more. */
      isLoginOver?: boolean;
    };

export const failedOutcome = (reply: ApiFailure): AddressOutcome => ({
  isDone: false,
  message:
    reply.error?.data?.message ||
    label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.'),
  ...(isLoginOver(reply) && { isLoginOver: true }),
});
