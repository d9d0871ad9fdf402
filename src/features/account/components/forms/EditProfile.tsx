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

const inputsOf = (customer: CustomerRecord | null, usualCallingCode = ''): ProfileInputs => ({
  fullName: customer?.name ?? '',
  email: customer ? (customer.email ?? null) : '',
  mobileNo: customer?.mobile_number ?? '',
  countryCode: getCountryCodeByCallingCode({ countryCode: customer?.country_code }) ?? usualCallingCode,
});

interface EditProfileProps {
  footerButtonTitle: string;
  isShowDeleteAccount: boolean;
  /** After the save, also when there was nothing to save. */
  handleFooterButtonNavigation: () => void;
}

/** The whole profile, with the phone number and its country. */
export const EditProfile = ({
  footerButtonTitle,
  isShowDeleteAccount,
  handleFooterButtonNavigation,
}: EditProfileProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const customer = useAppSelector(selectUserData);
  const usualCallingCode = useAppSelector((state) => state.applicationState.defaultCountryCallingCode);
  const isEmailRequired = useAppSelector((state) => state.applicationState.isCustomerEmailRequired);
  const [inputs, setInputs] = useState(() => inputsOf(customer, usualCallingCode));
  const [digits, setDigits] = useState(10);
  const [isNumberEdited, setIsNumberEdited] = useState(false);
  const [isSaving, setIsSaving] = useState(false);
  /** The phone's field reads its number only when it is new. */
  const [refusals, setRefusals] = useState(0);
  useHideFromCrashReports();

  const change = (changes: Partial<ProfileInputs>) => setInputs((current) => ({ ...current, ...changes }));
  // A stored number counts as it is: other forms take more digits than some countries have.
  const hasNumber = isNumberEdited ? inputs.mobileNo.length === digits : inputs.mobileNo !== '';
  const isComplete = hasNumber && inputs.fullName.trim() !== '' && isEmailAcceptable(inputs.email, isEmailRequired);

  const onFooterButtonPress = async () => {
    setIsSaving(true);
    const { isSaved, hasNewNumber } = await dispatch(saveProfile(inputs));
    setIsSaving(false);
    if (!isSaved) {
      setInputs(inputsOf(customer, usualCallingCode));
      setIsNumberEdited(false);
      setRefusals(refusals + 1);
      return;
    }
    handleFooterButtonNavigation();
    const { countryCode, mobileNo } = inputs;
    if (hasNewNumber) dispatch(toggleLoginModal({ isVisible: true, number: countryCode + mobileNo, countryCode }));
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
        key={refusals}
        name={`${digits} - ${label('digit_no')}`}
        defaultCountry={inputs.countryCode}
        value={inputs.mobileNo}
        onEdit={(number) => {
          setIsNumberEdited(true);
          if (number) change({ countryCode: number.dialCode, mobileNo: number.unmaskedPhoneNumber });
        }}
        getPhoneInputMask={(mask) => setDigits(numberLength(mask))}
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
