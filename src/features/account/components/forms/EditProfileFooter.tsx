import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleAccountDeletionTermsModal, toggleTermsModal } from '@/store/setters/modals';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const TermsLink = ({ type }: { type: string }) => {
  const dispatch = useAppDispatch();
  return (
    <AppText type="bold" color={appColors.c0f4c75} onPress={() => dispatch(toggleTermsModal({ visible: true, type }))}>
      {type}
    </AppText>
  );
};

interface EditProfileFooterProps {
  title: string;
  isDisabled: boolean;
  isBusy: boolean;
  onPress: () => void;
  isShowDeleteAccount: boolean;
}

export const EditProfileFooter = ({ title, isShowDeleteAccount, isDisabled, ...button }: EditProfileFooterProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={styles.footer}>
      <AppText size={12} lineHeight={20} color={appColors.crgba062} style={styles.terms}>
        {label('creating_acc')} <TermsLink type={label('terms')} /> {label('and')}{' '}
        <TermsLink type={label('privacy_policy')} />.
      </AppText>
      <AppButton {...button} title={title} disabled={isDisabled} titleStyle={styles.capitals} />
      {isShowDeleteAccount && (
        <AppButton
          title={label('delete_account', 'delete account')}
          onPress={() => dispatch(toggleAccountDeletionTermsModal({ isVisible: true }))}
          style={[styles.outlined, { borderColor: brandColor }]}
          titleStyle={[styles.capitals, { color: brandColor }]}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  footer: { gap: 16, marginTop: 32 },
  terms: { lineHeight: 20 },
  capitals: { textTransform: 'uppercase' },
  outlined: { backgroundColor: appColors.cfff, borderWidth: 1 },
});
