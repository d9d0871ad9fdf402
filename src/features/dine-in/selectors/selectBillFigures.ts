import { createSelector } from '@reduxjs/toolkit';
import type { BillPaymentOffer } from '@/constants/records/table';
import { selectOutletId } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import { billFigures } from '../rules/billFigures';

const noOffer: BillPaymentOffer = {};

/** What the outlet takes off bills. After a change of outlet the offer of the one before is still held for a while. */
export const selectBillOffer = (state: RootState) => {
  const offer = state.applicationState.activeBillPaymentOffer;
  const isOfOtherOutlet = offer.outlet_id !== undefined && offer.outlet_id !== selectOutletId(state);
  return isOfOtherOutlet ? noOffer : offer;
};

/** Worked out from what is there now, so that form, button and payment can't disagree. */
export const selectBillFigures = createSelector(
  [
    ({ applicationState }: RootState) => applicationState.userEnteredBillValue,
    selectBillOffer,
    ({ applicationState }: RootState) => applicationState.billPaymentConvenienceCharge,
    ({ applicationState }: RootState) => applicationState.billPaymentConvenienceChargeType,
    selectIsLoggedIn,
  ],
  (amount, offer, fee, feeType, isLoggedIn) => billFigures({ amount, offer, fee, feeType, isLoggedIn }),
);
