import { useState } from 'react';
import { getCountryCodeByCallingCode } from '@/constants/countries';
import type { CustomerRecord } from '@/constants/records/customer';
import { useLabel } from '@/shell/label';
import { useHideFromCrashReports } from '@/shell/useHideFromCrashReports';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleLoginModal } from '@/store/setters/modals';
import { selectUserData } from '@/store/slices/userState';
import { saveProfile } from '../../actions/saveProfile';
import { numberLength } from '../../rules/phoneMask';
import { isEmailAcceptable, type ProfileInputs } from '../../rules/profile';
import { EditProfileField, EditProfilePhoneField } from './EditProfileField';
import { EditProfileFooter } from './EditProfileFooter';

const inputsOf = (customer: CustomerRecord | null, defaultCallingCode = ''): ProfileInputs => ({
  fullName: customer?.name ?? '',
  email: customer?.email ?? null,
  mobileNo: customer?.mobile_number ?? '',
  countryCode: getCountryCodeByCallingCode({ countryCode: customer?.country_code }) ?? defaultCallingCode,
});

interface EditProfileProps {
  footerButtonTitle: string;
  isShowDeleteAccount: boolean;
  /** Called after saving, even if nothing had changed. */
  handleFooterButtonNavigation: () => void;
}

/** The profile form that has a field for the phone number. */
export const EditProfile = ({
  footerButtonTitle,
  isShowDeleteAccount,
  handleFooterButtonNavigation,
}: EditProfileProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const customer = useAppSelector(selectUserData);
  const defaultCallingCode = useAppSelector((state) => state.applicationState.defaultCountryCallingCode);
  const isEmailRequired = useAppSelector((state) => state.applicationState.isCustomerEmailRequired);
  const [inputs, setInputs] = useState(() => inputsOf(customer, defaultCallingCode));
  const [digitCount, setDigitCount] = useState(10);
  const [isNumberEdited, setIsNumberEdited] = useState(false);
  const [isSaving, setIsSaving] = useState(false);
  /** Used as a key to reset the phone field after a failed save, because the field only reads its value on mount. */
  const [failedSaves, setFailedSaves] = useState(0);
  useHideFromCrashReports();

  const change = (changes: Partial<ProfileInputs>) => setInputs((current) => ({ ...current, ...changes }));
  // Only check the length of a new number, because the stored one may come from a form that allows more digits.
  const isNumberComplete = isNumberEdited ? inputs.mobileNo.length === digitCount : inputs.mobileNo !== '';
  const isComplete =
    isNumberComplete && inputs.fullName.trim() !== '' && isEmailAcceptable(inputs.email, isEmailRequired);

  const onFooterButtonPress = async () => {
    setIsSaving(true);
    const { outcome, hasNewNumber } = await dispatch(saveProfile(inputs));
    setIsSaving(false);
    if (outcome !== 'saved') {
      setInputs(inputsOf(customer, defaultCallingCode));
      setIsNumberEdited(false);
      setFailedSaves(failedSaves + 1);
      return;
    }
    handleFooterButtonNavigation();
    if (!hasNewNumber) return;
    // The guest proves that the new number is theirs by logging in with it.
    const { countryCode, mobileNo } = inputs;
    dispatch(toggleLoginModal({ isVisible: true, number: countryCode + mobileNo, countryCode }));
  };

  return (
    <>
      <EditProfileField
        name={label('fullname')}
        value={inputs.fullName}
        onChangeText={(fullName) => change({ fullName })}
        maxLength={30}
        autoCapitalize="sentences"
        autoComplete="name"
      />
      <EditProfileField
        name={label('email', 'email')}
        value={inputs.email ?? ''}
        onChangeText={(email) => change({ email })}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
      />
      <EditProfilePhoneField
        key={failedSaves}
        name={`${digitCount} - ${label('digit_no')}`}
        defaultCountry={inputs.countryCode}
        value={inputs.mobileNo}
        onEdit={(number) => {
          setIsNumberEdited(true);
          // There is no number yet if the guest has only picked another country.
          if (number) change({ countryCode: number.dialCode, mobileNo: number.unmaskedPhoneNumber });
        }}
        getPhoneInputMask={(mask) => setDigitCount(numberLength(mask))}
      />
      <EditProfileFooter
        title={footerButtonTitle}
        isDisabled={!isComplete}
        isBusy={isSaving}
        onPress={onFooterButtonPress}
        isShowDeleteAccount={isShowDeleteAccount}
      />
    </>
  );
};
