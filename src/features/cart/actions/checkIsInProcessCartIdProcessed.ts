import { isSilence } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { Outlet } from '@/constants/records/outlet';
import type { ServerId } from '@/constants/records/values';
import { clearLocalOrderCartState } from '@/features/orders/actions/clearLocalOrderCartState';
import { selectCartId } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';

/** Clears the cart if the server has turned it into an order. Resolves to false if the server didn't answer. */
export const checkIsInProcessCartIdProcessed =
  ({ outlet }: { outlet: Pick<Outlet, 'outlet_id'> }): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const cartId = selectCartId(getState());
    if (!cartId) return true;
    const endpoint = ApiEndpoints.check_order_status(outlet.outlet_id, cartId);
    const reply = await appGetRequest<{ order_id?: ServerId }>(endpoint);
    if (reply.data?.order_id && selectCartId(getState()) === cartId) dispatch(clearLocalOrderCartState());
    return !isSilence(reply);
  };
