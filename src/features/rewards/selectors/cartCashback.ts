import type { CartCashback } from '@/constants/records/cart';
import { selectCartOffers, selectChargesAndAmount } from '@/store/slices/cartState';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import type { RootState } from '@/store/state';
import { isSome } from '../rules/amounts';

/** Names the cashback of the cart as what the server is changing. */
export const cashbackBusyKey = 'rewards-points-loader';

export const selectIsCashbackBusy = (state: RootState) => selectBusyKey(state) === cashbackBusyKey;

const none: CartCashback = {};

/** What the server last said of the guest's cashback and this cart. */
export const selectCartCashback = (state: RootState) => selectChargesAndAmount(state).cashback ?? none;

/** A part of the cart is paid with cashback. */
export const selectIsCashbackUsed = (state: RootState) =>
  state.cartState.isCashBackApplied && isSome(selectCartCashback(state).usable_customer_cashback);

/** Whether the guest may use cashback, with the offers that the cart has. */
export const selectIsCashbackOpen = (state: RootState) => {
  const { isEnableRewardPointsFunctionality, isShowRewardsApplyViewWithAppliedOffer } = state.applicationState;
  const { isCashBackApplied, isIncudesPromoConsolidationOffer } = state.cartState;
  const isCombinable =
    selectCartOffers(state).length === 0 || isIncudesPromoConsolidationOffer || isShowRewardsApplyViewWithAppliedOffer;
  return Boolean(isEnableRewardPointsFunctionality && !isCashBackApplied && isCombinable);
};
