import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { waitWhile } from '@/features/cart/actions/waitWhile';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { setUseRewardsPoints } from '@/store/setters/cart';
import type { AppThunk } from '@/store/thunk';
import { cashbackBusyKey, selectIsCashbackBusy } from '../rules/cartCashback';

/**
 * Uses cashback for the cart, or takes it back. Tells whether the server did so; if not, the guest's choice is again
 * what it was: an order made with another choice than the bill on the screen would cost something else.
 */
export const changeCashback =
  (isWanted: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch(setUseRewardsPoints(isWanted));
    await dispatch(whileCartIsBusy(cashbackBusyKey, () => dispatch(sendLocalCartToServer())));
    // Where the server objects, its answer is only taken over once the guest has closed the alert.
    await dispatch(waitWhile(selectIsCashbackBusy));

    const isDone = getState().cartState.isCashBackApplied === isWanted;
    if (!isDone) dispatch(setUseRewardsPoints(!isWanted));
    return isDone;
  };
