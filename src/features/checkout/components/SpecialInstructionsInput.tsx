import { ActivityIndicator, StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setSpecialInstruction } from '@/store/setters/cart';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import { TextField } from '@/ui/forms/TextField';
import { NoteIcon } from '@/ui/icons/billIcons';
import { appColors } from '@/ui/tokens/colors';
import { INSTRUCTIONS_KEY, sendInstructionsLater } from '../actions/instructions';

export const SpecialInstructionsInput = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const instructions = useAppSelector((state) => state.cartState.specialInstructions);
  const placeholder = useAppSelector((state) => state.applicationState.specialInstructionLabel);
  const isBusy = useAppSelector((state) => selectBusyKey(state) === INSTRUCTIONS_KEY);
  return (
    <TextField
      aria-label={placeholder || label('special_instructions', 'Special instructions')}
      placeholder={placeholder}
      placeholderTextColor={appColors.c7c7f8b}
      value={instructions}
      onChangeText={(text) => dispatch(setSpecialInstruction(text))}
      onBlur={() => dispatch(sendInstructionsLater())}
      returnKeyType="done"
      look="filled"
      left={<NoteIcon fill={appColors.c7c7f8b} />}
      right={isBusy && <ActivityIndicator size="small" color={appColors.c000} aria-hidden />}
      style={styles.field}
      inputStyle={styles.input}
    />
  );
};

const styles = StyleSheet.create({ field: { margin: 15 }, input: { fontSize: 14 } });
