import { StyleSheet, View } from 'react-native';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { ModalTitleHeader } from '@/info/components/ModalTitleHeader';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setDineInTableNumber } from '@/store/setters/dineIn';
import { selectTableDetail } from '@/store/slices/applicationState';
import { TextField } from '@/ui/forms/TextField';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppButton } from '@/ui/shapes/AppButton';

/** The guest types the number that stands on the table. */
export const DineInTableNumberModal = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const hasTable = useAppSelector((state) => Boolean(selectTableDetail(state)?.id));
  const title = label('enter_table_number', 'Enter table number');
  const close = () => {
    if (hasTable) void dispatch(sendLocalCartToServer());
    onClose();
  };
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={close}
      label={title}
      header={<ModalTitleHeader title={title} onClose={close} />}
      contentStyle={styles.content}
    >
      <TextField
        label={label('table_number', 'Table number')}
        autoFocus
        keyboardType="number-pad"
        onChangeText={(text) => dispatch(setDineInTableNumber(text))}
      />
      <View>
        <AppButton title={label('done', 'Done')} onPress={close} />
      </View>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({ content: { padding: 20, gap: 20 } });
