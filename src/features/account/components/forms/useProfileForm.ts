import { useState } from 'react';
import type { CustomerRecord } from '@/constants/records/customer';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserData } from '@/store/slices/userState';
import { saveProfile } from '../../actions/saveProfile';
import { missingField, type ProfileInputs } from '../../rules/profile';

const defaultCallingCode = '+91';

const inputsOf = (customer: CustomerRecord | null): Required<ProfileInputs> => ({
  fullName: customer?.name ?? '',
  email: customer?.email ?? '',
  mobileNo: customer?.mobile_number ?? '',
  countryCode: customer?.country_code || defaultCallingCode,
  dob: customer?.date_of_birth ?? '',
});

interface ProfileForm {
  /** Called with the first required field that is empty. */
  onMissing: (field: keyof ProfileInputs) => void;
  onSaved: (outcome: { hasNewNumber: boolean }) => void;
  /** Called when saving fails. The guest already sees an alert with the reason. */
  onFailed?: () => void;
}

/** The state of a profile form. Starts with the stored profile, and returns to it if the server refuses a change. */
export const useProfileForm = ({ onMissing, onSaved, onFailed }: ProfileForm) => {
  const dispatch = useAppDispatch();
  const customer = useAppSelector(selectUserData);
  const isCustomerEmailRequired = useAppSelector((state) => state.applicationState.isCustomerEmailRequired);
  const isCustomerDOBRequired = useAppSelector((state) => state.applicationState.isCustomerDOBRequired);
  const [inputs, setInputs] = useState(() => inputsOf(customer));
  const [isSaving, setIsSaving] = useState(false);

  const onFooterButtonPress = async () => {
    const missing = missingField(inputs, { isCustomerEmailRequired, isCustomerDOBRequired });
    if (missing) return onMissing(missing);
    setIsSaving(true);
    const { outcome, hasNewNumber } = await dispatch(saveProfile(inputs));
    setIsSaving(false);
    if (outcome === 'saved') return onSaved({ hasNewNumber });
    // Without an answer, keep the inputs, because the server may still accept them later.
    if (outcome !== 'noAnswer') setInputs(inputsOf(customer));
    onFailed?.();
  };

  return {
    inputs,
    change: (changes: Partial<ProfileInputs>) => setInputs((current) => ({ ...current, ...changes })),
    isSaving,
    onFooterButtonPress,
  };
};
