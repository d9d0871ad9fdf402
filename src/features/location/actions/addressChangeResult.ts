import { isLoginExpired } from '@/api/answers';
import type { ApiFailure } from '@/api/results';
import { label } from '@/shell/label';

/** Whether saving or deleting an address has worked. If not, `message` tells the guest why. */
export type AddressChangeResult =
  | { isDone: true }
  | {
      isDone: false;
      message: string;
      /** True if nothing was sent, because the guest has to choose a place on the map first. */
      isPointMissing?: boolean;
      /** True if the guest has to log in again. */
      isLoginExpired?: boolean;
    };

export const addressChangeFailure = (reply: ApiFailure): AddressChangeResult => ({
  isDone: false,
  message:
    reply.error?.data?.message ||
    label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.'),
  ...(isLoginExpired(reply) && { isLoginExpired: true }),
});
