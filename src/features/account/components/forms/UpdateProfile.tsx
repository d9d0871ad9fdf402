import { useRef } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { useHideFromCrashReports } from '@/shell/useHideFromCrashReports';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleAccountDeletionTermsModal, toggleUpdateModal } from '@/store/setters/modals';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { showLoginToChangeNumber } from '../../actions/showLoginToChangeNumber';
import { PhoneNumberSummary } from '../PhoneNumberSummary';
import { ProfileFields, type ProfileFieldsHandle } from './ProfileFields';
import { useProfileForm } from './useProfileForm';

interface UpdateProfileProps {
  /** Called after saving, even if nothing had changed. */
  handleFooterButtonNavigation: () => void;
}

/** A profile form without a field for the phone number. Guests change their number by logging in with the new one. */
export const UpdateProfile = ({ handleFooterButtonNavigation }: UpdateProfileProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const fields = useRef<ProfileFieldsHandle>(null);
  useHideFromCrashReports();

  const form = useProfileForm({
    onMissing: (field) => fields.current?.open(field),
    onSaved: handleFooterButtonNavigation,
    onFailed: () => dispatch(toggleUpdateModal(false)),
  });
  const { countryCode, mobileNo } = form.inputs;
  const deletion = label('delete_account', 'Delete account');

  return (
    <>
      <PhoneNumberSummary
        caption={label('varification_code_sent_to', 'Verification code sent to')}
        number={countryCode + mobileNo}
        changeTitle={label('edit_number', 'EDIT NUMBER')}
        onPressChange={() => dispatch(showLoginToChangeNumber({ countryCode, mobileNo }))}
      />
      <ProfileFields ref={fields} inputs={form.inputs} onChange={form.change} />
      <AppButton title={label('save', 'Save')} isBusy={form.isSaving} onPress={form.onFooterButtonPress} />
      <AppTouchable
        isDimming
        hitSlop={8}
        isBusy={form.isSaving}
        onPress={() => dispatch(toggleAccountDeletionTermsModal({ isVisible: true }))}
        style={styles.deletion}
      >
        {form.isSaving ? (
          <ActivityIndicator size="small" color={brandColor} aria-label={deletion} />
        ) : (
          <AppText color={brandColor} style={styles.link}>
            {deletion}
          </AppText>
        )}
      </AppTouchable>
    </>
  );
};

const styles = StyleSheet.create({
  deletion: { alignSelf: 'center', minHeight: 28, justifyContent: 'center' },
  link: { textDecorationLine: 'underline' },
});
