import type { ReactNode } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { ModalTitleHeader, sheetMargin } from '@/info/components/ModalTitleHeader';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';

interface FormSheetProps extends ModalProps {
  title: string;
  children: ReactNode;
}

/** A tap outside and the phone's Back button only hide the keyboard, so that the guest's input isn't lost. */
export const FormSheet = ({ title, children, ...modal }: FormSheetProps) => (
  <BottomSheet
    {...modal}
    label={title}
    onDismiss={() => Keyboard.dismiss()}
    header={<ModalTitleHeader title={title} onClose={modal.onClose} titleProps={{ size: 18, uppercase: false }} />}
    style={styles.sheet}
    contentStyle={styles.content}
  >
    {children}
  </BottomSheet>
);

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  content: { gap: 16, paddingTop: 4, paddingBottom: 20, paddingHorizontal: sheetMargin },
});
