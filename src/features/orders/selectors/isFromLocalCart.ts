import type { OrderRecord } from '@/constants/records/order';
import { isSameId } from '@/constants/serverValues';
import type { RootState } from '@/store/state';

/** True if the order comes from this phone's cart, or from an earlier cart that the guest started to pay for. */
export const isFromLocalCart =
  ({ cartState: { cartId, inProcessCartId }, ledgerState }: RootState) =>
  ({ cart_id: id }: Pick<OrderRecord, 'cart_id'>) => {
    const paid = ledgerState.payments.filter(({ isHeld }) => isHeld).map((payment) => payment.cartId);
    return Boolean(id) && [cartId, inProcessCartId, ...paid].some((held) => isSameId(held, id));
  };
