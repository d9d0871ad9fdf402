import { StyleSheet } from 'react-native';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { ArrowIcon } from '@/features/outlets/components/storeIcons';
import { ModalTitleHeader } from '@/info/components/ModalTitleHeader';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setDineInTableNumber } from '@/store/setters/dineIn';
import { selectBrandColor, selectTableDetail } from '@/store/slices/applicationState';
import { TextField } from '@/ui/forms/TextField';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** Lets the guest type their table's number. Unlike a scan, this doesn't load the table. */
export const DineInTableNumberModal = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const hasTable = useAppSelector((state) => Boolean(selectTableDetail(state)?.id));
  const title = label('enter_table_number');
  const close = () => {
    if (hasTable) void dispatch(sendLocalCartToServer());
    onClose();
  };
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={close}
      label={title}
      height="90%"
      header={
        <ModalTitleHeader title={title} onClose={close} titleProps={{ size: 18, type: 'medium', uppercase: false }} />
      }
      contentStyle={styles.content}
    >
      <TextField
        aria-label={label('table_number')}
        look="underlined"
        autoFocus
        allowFontScaling={false}
        onChangeText={(text) => dispatch(setDineInTableNumber(text))}
        inputStyle={styles.number}
      />
      <AppText size={18} color={appColors.c293142} style={styles.name}>
        {label('table_number')}
      </AppText>
      <AppTouchable
        isDimming
        aria-label={label('done', 'Done')}
        hitSlop={0}
        onPress={close}
        style={[styles.button, { backgroundColor: brandColor }]}
      >
        <ArrowIcon />
      </AppTouchable>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16, padding: 20 },
  number: { fontSize: 32, textAlign: 'center' },
  name: { textAlign: 'center' },
  button: { height: 45, alignItems: 'center', justifyContent: 'center', borderRadius: 12, borderCurve: 'continuous' },
});
