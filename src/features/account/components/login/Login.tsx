import { useState } from 'react';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectUserData } from '@/store/slices/userState';
import { AppButton } from '@/ui/shapes/AppButton';
import { requestLoginCode } from '../../actions/requestLoginCode';
import { firstLoginNumber } from '../../rules/loginNumber';
import { isNumberWhole, type PhoneNumber } from '../../rules/phoneNumber';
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
  number?: PhoneNumber;
  /** Takes the number that a one-time password is on its way to. */
  onContinue: (number: PhoneNumber) => void;
}

/** Asks for the phone number. */
export const Login = ({ number, onContinue }: LoginProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const firstNumber = useFirstNumber();
  const [changed, setChanged] = useState(number);
  const [isSending, setIsSending] = useState(false);
  // Also by a sheet that was closed since: only one code can be asked for at a time.
  const isBusy = useAppSelector((state) => state.userState.isLoginInProcess);
  const shown = changed ?? firstNumber;

  const proceed = async () => {
    setIsSending(true);
    const isSent = await dispatch(requestLoginCode(shown));
    setIsSending(false);
    if (isSent) onContinue(shown);
  };

  return (
    <>
      <PhoneNumberRow
        number={shown}
        onChangeNumber={setChanged}
        placeholder={label('enter_phone_number', 'Enter phone number')}
        autoFocus
        editable={!isSending}
      />
      <AppButton
        title={label('continue', 'Continue')}
        disabled={!isNumberWhole(shown)}
        isBusy={isBusy}
        onPress={proceed}
      />
    </>
  );
};
