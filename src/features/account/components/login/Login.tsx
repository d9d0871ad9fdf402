import { useState } from 'react';
import { useLabel } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectUserData } from '@/store/slices/userState';
import { AppButton } from '@/ui/shapes/AppButton';
import { login } from '../../actions/login';
import { changeLoginNumber, firstLoginNumber, type LoginNumber, loginNumberLength } from '../../rules/loginNumber';
import { PhoneNumberRow } from '../PhoneNumberRow';

/** The number as far as it is known, until the guest changes it: the outlet, say, may be chosen later. */
const useFirstNumber = () => {
  const customer = useAppSelector(selectUserData);
  const number = useAppSelector((state) => state.uiModalsState.loginNumber);
  const callingCode = useAppSelector((state) => state.uiModalsState.loginCountryCode);
  const outletCountry = useAppSelector((state) => selectSelectedOutlet(state)?.outlet_address?.iso_country_code);
  return firstLoginNumber({ customer, given: { number, callingCode }, outletCountry });
};

interface LoginProps {
  /** What was entered before, when the guest comes back to change it. */
  number?: LoginNumber;
  /** Takes the number that a one-time password is on its way to. */
  onContinue: (number: LoginNumber) => void;
}

/** Asks for the phone number. */
export const Login = ({ number, onContinue }: LoginProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const firstNumber = useFirstNumber();
  const [changed, setChanged] = useState(number);
  const [isSending, setIsSending] = useState(false);
  const shown = changed ?? firstNumber;

  const sendCode = async () => {
    setIsSending(true);
    const { mobileNumber, callingCode } = shown;
    const outcome = await dispatch(login({ mobileNumber, countryCallingCode: callingCode }));
    setIsSending(false);
    if (outcome === 'success') return onContinue(shown);
    showAppAlert({
      title: label('login_error_title', 'Login Error'),
      message: outcome || label('something_is_wrong_try_again_later'),
    });
  };

  return (
    <>
      <PhoneNumberRow
        callingCode={shown.callingCode}
        flag={shown.flag}
        onSelectCountry={({ dialCode, flag }) => setChanged({ ...shown, callingCode: dialCode, flag })}
        placeholder={label('enter_phone_number', 'Enter phone number')}
        autoFocus
        value={shown.mobileNumber}
        onChangeText={(text) => setChanged(changeLoginNumber(shown, text))}
        editable={!isSending}
      />
      <AppButton
        title={label('continue', 'Continue')}
        disabled={shown.mobileNumber.length !== loginNumberLength}
        isBusy={isSending}
        onPress={sendCode}
      />
    </>
  );
};
