import { updateCart } from '@/features/cart/actions/updateCart';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { waitWhile } from '@/shell/waitWhile';
import { setUseRewardsPoints } from '@/store/setters/cart';
import type { AppThunk } from '@/store/thunk';
import { cashbackBusyKey, selectIsCashbackBusy } from '../selectors/cartCashback';

/** Applies cashback to the cart, or removes it. Resolves to false if the server hasn't done so. */
export const changeCashback =
  (isWanted: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch(setUseRewardsPoints(isWanted));
    const undo = () => void dispatch(setUseRewardsPoints(!isWanted));
    await dispatch(whileCartIsBusy(cashbackBusyKey, () => dispatch(updateCart(undo))));
    // If the server reports a problem, `showCartAlert` keeps the cart busy, and the response is only applied after the
    // guest has closed the alert.
    await dispatch(waitWhile(selectIsCashbackBusy));
    return getState().cartState.isCashBackApplied === isWanted;
  };
