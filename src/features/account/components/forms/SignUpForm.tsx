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
  /** After the save, also when there was nothing to save. */
  handleFooterButtonNavigation: () => void;
}

/** Asks new guests who they are. */
export const SignUpForm = ({ handleFooterButtonNavigation }: SignUpFormProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const fields = useRef<ProfileFieldsHandle>(null);
  useHideFromCrashReports();

  const logIn = () => dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }));
  const form = useProfileForm({
    // Only the login brings a number: a link may have led here without one.
    onMissing: (field) => (field === 'mobileNo' ? logIn() : fields.current?.open(field)),
    onSaved: ({ hasNewNumber }) => {
      handleFooterButtonNavigation();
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
