import { useRef } from 'react';
import { useLabel } from '@/shell/label';
import { useHideFromCrashReports } from '@/shell/useHideFromCrashReports';
import { useAppDispatch } from '@/store/hooks';
import { toggleLoginModal } from '@/store/setters/modals';
import { AppButton } from '@/ui/shapes/AppButton';
import { VelmoraNotice } from '../VelmoraNotice';
import { ProfileFields, type ProfileFieldsHandle } from './ProfileFields';
import { useProfileForm } from './useProfileForm';

interface SignUpFormProps {
  /** Called after saving, even if nothing had changed. */
  handleFooterButtonNavigation: () => void;
}

export const SignUpForm = ({ handleFooterButtonNavigation }: SignUpFormProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const fields = useRef<ProfileFieldsHandle>(null);
  useHideFromCrashReports();

  const logIn = () => dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }));
  const form = useProfileForm({
    // The form has no field for the phone number. The number is only missing if a link opened the form without a login.
    onMissing: (field) => (field === 'mobileNo' ? logIn() : fields.current?.open(field)),
    onSaved: ({ hasNewNumber }) => {
      handleFooterButtonNavigation();
      // Guests confirm a new number by logging in with it. Here, the number only counts as new if the profile had no
      // calling code, because the form then adds "+91".
      if (hasNewNumber) logIn();
    },
  });

  return (
    <>
      <ProfileFields ref={fields} inputs={form.inputs} onChange={form.change} />
      <AppButton title={label('signup', 'Signup')} isBusy={form.isSaving} onPress={form.onFooterButtonPress} />
      <VelmoraNotice />
    </>
  );
};
