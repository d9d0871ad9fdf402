import { StyleSheet } from 'react-native';
import { TextField } from '@/ui/forms/TextField';
import { SearchSvg } from '@/ui/icons/icons';
import { appColors } from '@/ui/tokens/colors';

interface ModalSearchInputProps {
  placeHolder: string;
  inputValue: string;
  /** Called after every change, so the keyboard's search key doesn't need a handler. */
  onChangeInputText: (text: string) => void;
}

export const ModalSearchInput = ({ placeHolder, inputValue, onChangeInputText }: ModalSearchInputProps) => (
  <TextField
    look="filled"
    placeholder={placeHolder}
    returnKeyType="search"
    autoCorrect={false}
    value={inputValue}
    onChangeText={onChangeInputText}
    left={<SearchSvg fill={appColors.c898989} size={14} />}
    style={styles.field}
    inputStyle={styles.input}
  />
);

const styles = StyleSheet.create({
  field: { marginHorizontal: 15, marginTop: 12, marginBottom: 20 },
  input: { fontSize: 14 },
});
