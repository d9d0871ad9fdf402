import type { CartCashback } from '@/constants/records/cart';
import { selectCartOffers, selectChargesAndAmount } from '@/store/slices/cartState';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import type { RootState } from '@/store/state';
import { isNonZero } from '../rules/amounts';

/** Marks cashback as the part of the cart that is being updated. */
export const cashbackBusyKey = 'rewards-points-loader';

export const selectIsCashbackBusy = (state: RootState) => selectBusyKey(state) === cashbackBusyKey;

const none: CartCashback = {};

/** The guest's cashback balance, and what they can use and earn with this cart, as last sent by the server. */
export const selectCartCashback = (state: RootState) => selectChargesAndAmount(state).cashback ?? none;

/** True if cashback pays for part of the cart. */
export const selectIsCashbackUsed = (state: RootState) =>
  state.cartState.isCashBackApplied && isNonZero(selectCartCashback(state).usable_customer_cashback);

/** True if the restaurant has cashback, none has been applied yet, and the cart's offers allow it. */
export const selectCanUseCashback = (state: RootState) => {
  const { isEnableRewardPointsFunctionality, isShowRewardsApplyViewWithAppliedOffer } = state.applicationState;
  const { isCashBackApplied, isIncudesPromoConsolidationOffer } = state.cartState;
  const isCombinable =
    selectCartOffers(state).length === 0 || isIncudesPromoConsolidationOffer || isShowRewardsApplyViewWithAppliedOffer;
  return Boolean(isEnableRewardPointsFunctionality && !isCashBackApplied && isCombinable);
};
