import { navigationRef } from '@/shell/navigationRef';
import { setLoginNextScreen, toggleLoginModal } from '@/store/setters/modals';
import {
  setBillPaymentAmount,
  setIsBillPaymentOfferApplied,
  setIsDineInBillPaymentFlow,
} from '@/store/setters/payments';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { selectBillFigures, selectBillOffer } from '../selectors/selectBillFigures';

/** Lets guests pay the bill amount that they have typed. Guests who have to log in first return to `screen`. */
export const openBillPayment =
  (screen: 'home' | 'dine-in-billing-screen'): AppThunk =>
  (dispatch, getState) => {
    if (!selectIsLoggedIn(getState())) {
      dispatch(setLoginNextScreen(screen));
      dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }));
      return;
    }
    const { grandTotal, isOfferApplied } = selectBillFigures(getState());
    const billAmount = getState().applicationState.userEnteredBillValue;
    dispatch(setIsDineInBillPaymentFlow(true));
    dispatch(setIsBillPaymentOfferApplied(isOfferApplied));
    // The server needs the offer that the total was calculated with.
    const bill = { billAmount, grandTotal, netAmount: grandTotal, offerId: selectBillOffer(getState()).id };
    dispatch(setBillPaymentAmount(bill));
    navigationRef.navigate('payment-option-screen');
  };
