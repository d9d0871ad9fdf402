import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useHiddenScreen } from '@/shell/useHiddenScreen';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleAccountDeletionTermsModal, toggleUpdateModal } from '@/store/setters/modals';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { logInWithOtherNumber } from '../../actions/logInWithOtherNumber';
import { ProfileFields, type ProfileFieldsHandle } from './ProfileFields';
import { useProfileForm } from './useProfileForm';

interface UpdateProfileProps {
  /** After the save, also when there was nothing to save. */
  handleFooterButtonNavigation: () => void;
}

/** Lets guests change what the restaurant knows of them. */
export const UpdateProfile = ({ handleFooterButtonNavigation }: UpdateProfileProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const fields = useRef<ProfileFieldsHandle>(null);
  useHiddenScreen();

  const form = useProfileForm({
    onMissing: (field) => fields.current?.open(field),
    onSaved: handleFooterButtonNavigation,
    onRefused: () => dispatch(toggleUpdateModal(false)),
  });
  const { countryCode, mobileNo } = form.inputs;

  return (
    <>
      <View style={styles.number}>
        <View style={styles.numberText}>
          <AppText size={10} color={appColors.crgba062}>
            {label('varification_code_sent_to', 'Verification code sent to')}
          </AppText>
          <AppText isNumericValue size={16} type="engsemibold" color={appColors.crgba087}>
            {countryCode + mobileNo}
          </AppText>
        </View>
        <AppTouchable isDimming onPress={() => dispatch(logInWithOtherNumber({ countryCode, mobileNo }))}>
          <AppText size={12} type="engsemibold" color={brandColor}>
            {label('edit_number', 'EDIT NUMBER')}
          </AppText>
        </AppTouchable>
      </View>
      <ProfileFields ref={fields} inputs={form.inputs} onChange={form.change} />
      <AppButton title={label('save', 'Save')} isBusy={form.isSaving} onPress={form.onFooterButtonPress} />
      <AppTouchable
        isDimming
        hitSlop={8}
        isBusy={form.isSaving}
        onPress={() => dispatch(toggleAccountDeletionTermsModal({ isVisible: true }))}
        style={styles.deletion}
      >
        <AppText color={brandColor} style={styles.link}>
          {label('delete_account', 'Delete account')}
        </AppText>
      </AppTouchable>
    </>
  );
};

const styles = StyleSheet.create({
  number: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: appColors.cdddddd,
    borderRadius: 12,
    borderCurve: 'continuous',
  },
  numberText: { flex: 1, gap: 4 },
  deletion: { alignSelf: 'center', minHeight: 28, justifyContent: 'center' },
  link: { textDecorationLine: 'underline' },
});
