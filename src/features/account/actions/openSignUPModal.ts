import type { Flag } from '@/constants/records/values';
import { toggleSignUpModal } from '@/store/setters/modals';
import { selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** Opens the sign-up form if the guest's profile lacks their name or a required email address. */
export const openSignUPModal =
  ({ isCustomerEmailRequired }: { isCustomerEmailRequired?: Flag }): AppThunk =>
  (dispatch, getState) => {
    const customer = selectUserData(getState());
    if (customer && (!customer.name || (isCustomerEmailRequired && !customer.email))) {
      dispatch(toggleSignUpModal({ isVisible: true }));
    }
  };
