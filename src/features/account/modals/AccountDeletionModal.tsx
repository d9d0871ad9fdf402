import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalTitleHeader, sheetMargin } from '@/info/components/ModalTitleHeader';
import { useLabel } from '@/shell/label';
import { resetNavigationStack } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppButton } from '@/ui/shapes/AppButton';
import { appColors } from '@/ui/tokens/colors';
import { deleteUser } from '../actions/deleteUser';
import { DeletionTerms } from '../components/DeletionTerms';

/** Doesn't navigate if the guest has closed the sheet, because they may be busy elsewhere. */
const goHomeIfOpen = (): AppThunk => (_, getState) => {
  if (getState().uiModalsState.isVisibleAccountDeletionTermsModal) resetNavigationStack({ screenName: 'home' });
};

/** Explains what deleting an account means, and asks the guest to confirm it. */
export const AccountDeletionModal = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const [isDeleting, setIsDeleting] = useState(false);

  const goHome = () => {
    resetNavigationStack({ screenName: 'home' });
    onClose();
  };
  const onPressContinue = async () => {
    setIsDeleting(true);
    const isDeleted = await dispatch(deleteUser());
    setIsDeleting(false);
    if (!isDeleted) {
      // Leave the account's pages, because the guest may have been logged out.
      dispatch(goHomeIfOpen());
      return onClose();
    }
    showAppAlert({
      title: label('deletion_success', 'Delete Account'),
      message: label('deletion_success_desc', 'Are you sure you want to delete Account?'),
      onPressOk: goHome,
    });
  };

  const title = label('terms_for_account_deletion', 'Terms for account deletion');
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      isDismissable={!isDeleting}
      label={title}
      height="70%"
      hideMs={10}
      header={
        <View style={styles.header}>
          <ModalTitleHeader title={title} onClose={onClose} closeHitSlop={40} titleProps={{ uppercase: false }} />
        </View>
      }
      footer={
        <View style={styles.buttons}>
          <View style={styles.button}>
            <AppButton title={label('continue', 'continue')} isBusy={isDeleting} onPress={onPressContinue} />
          </View>
          <View style={styles.button}>
            <AppButton
              title={label('cancel', 'cancel')}
              disabled={isDeleting}
              onPress={onClose}
              style={[styles.outlined, { borderColor: brandColor }]}
              titleStyle={{ color: brandColor }}
            />
          </View>
        </View>
      }
      contentStyle={styles.text}
    >
      <DeletionTerms />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  header: { backgroundColor: appColors.cf8f8f8, borderBottomWidth: 1, borderBottomColor: appColors.cdedede },
  text: { paddingHorizontal: sheetMargin, paddingVertical: 20 },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: sheetMargin, paddingVertical: 12 },
  button: { flex: 1 },
  outlined: { backgroundColor: appColors.cfff, borderWidth: 1 },
});
