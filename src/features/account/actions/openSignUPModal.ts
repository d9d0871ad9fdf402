import type { Flag } from '@/constants/records/values';
import { toggleSignUpModal } from '@/store/setters/modals';
import { selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** Asks a logged-in guest for what the restaurant needs to know and the profile lacks. */
export const openSignUPModal =
  ({ isCustomerEmailRequired }: { isCustomerEmailRequired?: Flag }): AppThunk =>
  (dispatch, getState) => {
    const customer = selectUserData(getState());
    if (customer && (!customer.name || (isCustomerEmailRequired && !customer.email))) {
      dispatch(toggleSignUpModal({ isVisible: true }));
    }
  };
