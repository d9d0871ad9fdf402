import { delay } from 'es-toolkit/promise/delay';
import { setLoginNextScreen, toggleLoginModal, toggleUpdateModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

/** Time for the profile's sheet to leave. */
const leavingTime = 300;

interface PresentNumber {
  countryCode: string;
  mobileNo: string;
}

/** Lets a guest change the number of their account: the login has to prove the new one. */
export const logInWithOtherNumber =
  ({ countryCode, mobileNo }: PresentNumber): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setLoginNextScreen('profile'));
    dispatch(toggleUpdateModal(false));
    await delay(leavingTime);
    dispatch(toggleLoginModal({ isVisible: true, number: countryCode + mobileNo, countryCode }));
  };
