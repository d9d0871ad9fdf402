import { useState } from 'react';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectUserData } from '@/store/slices/userState';
import { AppButton } from '@/ui/shapes/AppButton';
import { requestLoginCode } from '../../actions/requestLoginCode';
import { initialLoginNumber } from '../../rules/loginNumber';
import { isNumberComplete, type PhoneNumber } from '../../rules/phoneNumber';
import { PhoneNumberRow } from '../PhoneNumberRow';

/** The number that the field shows at first. Its country may change while the outlet is still being selected. */
const useInitialNumber = () => {
  const customer = useAppSelector(selectUserData);
  const number = useAppSelector((state) => state.uiModalsState.loginNumber);
  const callingCode = useAppSelector((state) => state.uiModalsState.loginCountryCode);
  const outletCountry = useAppSelector((state) => selectSelectedOutlet(state)?.outlet_address?.iso_country_code);
  return initialLoginNumber({ customer, given: { number, callingCode }, outletCountry });
};

interface LoginProps {
  /** The number that the guest entered before, if they come back to correct it. */
  number?: PhoneNumber;
  /** Called with the number that the one-time password was sent to. */
  onContinue: (number: PhoneNumber) => void;
}

/** The first step of the login, which asks for the phone number. */
export const Login = ({ number, onContinue }: LoginProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const initialNumber = useInitialNumber();
  const [enteredNumber, setEnteredNumber] = useState(number);
  const [isSending, setIsSending] = useState(false);
  // Only one request can run at a time. Unlike `isSending`, this is also true while a request from an earlier login
  // sheet is still running.
  const isBusy = useAppSelector((state) => state.userState.isLoginInProcess);
  const shownNumber = enteredNumber ?? initialNumber;

  const proceed = async () => {
    setIsSending(true);
    const isSent = await dispatch(requestLoginCode(shownNumber));
    setIsSending(false);
    if (isSent) onContinue(shownNumber);
  };

  return (
    <>
      <PhoneNumberRow
        number={shownNumber}
        onChangeNumber={setEnteredNumber}
        placeholder={label('enter_phone_number', 'Enter phone number')}
        autoFocus
        editable={!isSending}
      />
      <AppButton
        title={label('continue', 'Continue')}
        disabled={!isNumberComplete(shownNumber)}
        isBusy={isBusy}
        onPress={proceed}
      />
    </>
  );
};
