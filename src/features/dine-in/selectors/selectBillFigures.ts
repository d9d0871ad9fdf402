import { createSelector } from '@reduxjs/toolkit';
import type { BillPaymentOffer } from '@/constants/records/table';
import { selectOutletId } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import { billFigures } from '../rules/billFigures';

const noOffer: BillPaymentOffer = {};

/** The outlet's discount on bills. Ignores the previous outlet's offer, which the store may still hold. */
export const selectBillOffer = (state: RootState) => {
  const offer = state.applicationState.activeBillPaymentOffer;
  const isOfOtherOutlet = offer.outlet_id !== undefined && offer.outlet_id !== selectOutletId(state);
  return isOfOtherOutlet ? noOffer : offer;
};

/** The form, the button and the payment all use these amounts, so that they always match. */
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
