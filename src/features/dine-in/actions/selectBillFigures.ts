import { createSelector } from '@reduxjs/toolkit';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import { billFigures } from '../rules/billFigures';

/** Worked out from what is there now, so that form, button and payment can't disagree. */
export const selectBillFigures = createSelector(
  [
    ({ applicationState }: RootState) => applicationState.userEnteredBillValue,
    ({ applicationState }: RootState) => applicationState.activeBillPaymentOffer,
    ({ applicationState }: RootState) => applicationState.billPaymentConvenienceCharge,
    ({ applicationState }: RootState) => applicationState.billPaymentConvenienceChargeType,
    selectIsLoggedIn,
  ],
  (amount, offer, fee, feeType, isLoggedIn) => billFigures({ amount, offer, fee, feeType, isLoggedIn }),
);
