import { updateCart } from '@/features/cart/actions/updateCart';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { waitWhile } from '@/shell/waitWhile';
import { setUseRewardsPoints } from '@/store/setters/cart';
import type { AppThunk } from '@/store/thunk';
import { cashbackBusyKey, selectIsCashbackBusy } from '../selectors/cartCashback';

/** Uses cashback for the cart, or takes it back. Tells whether the server has. */
export const changeCashback =
  (isWanted: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch(setUseRewardsPoints(isWanted));
    const undo = () => void dispatch(setUseRewardsPoints(!isWanted));
    await dispatch(whileCartIsBusy(cashbackBusyKey, () => dispatch(updateCart(undo))));
    // Where the server objects, its answer is only taken over once the guest has closed the alert.
    await dispatch(waitWhile(selectIsCashbackBusy));
    return getState().cartState.isCashBackApplied === isWanted;
  };
