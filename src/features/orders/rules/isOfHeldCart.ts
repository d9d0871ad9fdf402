import { isSameId } from '@/constants/serverValues';
import type { OrderRecord } from '@/constants/records/order';
import type { RootState } from '@/store/state';

/** The server has made the order of the cart that the phone still holds. */
export const isOfHeldCart =
  ({ cartState: { cartId, inProcessCartId } }: RootState) =>
  ({ cart_id: id }: Pick<OrderRecord, 'cart_id'>) =>
    Boolean(id) && [cartId, inProcessCartId].some((held) => isSameId(held, id));
