import { delay } from 'es-toolkit/promise/delay';
import { setLoginNextScreen, toggleLoginModal, toggleUpdateModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

/** How long the profile sheet takes to close, in milliseconds. */
const sheetClosingTime = 300;

interface CurrentNumber {
  countryCode: string;
  mobileNo: string;
}

/** Guests change the phone number of their account by logging in with the new one, which proves that it is theirs. */
export const showLoginToChangeNumber =
  ({ countryCode, mobileNo }: CurrentNumber): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setLoginNextScreen('profile'));
    dispatch(toggleUpdateModal(false));
    await delay(sheetClosingTime);
    dispatch(toggleLoginModal({ isVisible: true, number: countryCode + mobileNo, countryCode }));
  };
