import { Keyboard, StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { TextField } from '@/ui/forms/TextField';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { ApplyButton } from '../ApplyButton';
import { useApplyCode } from './useApplyCode';
import type { useTypedCode } from './useTypedCode';

/** A text field for codes that aren't in the list. */
export const CouponCodeEntry = ({ code, setCode }: ReturnType<typeof useTypedCode>) => {
  const label = useLabel();
  const apply = useApplyCode();
  const onApplyCode = async () => {
    if (!(await apply(code))) Keyboard.dismiss();
  };
  return (
    <View style={styles.strip}>
      <TextField
        placeholder={capitalize(label('enter_code'))}
        value={code}
        onChangeText={setCode}
        autoCapitalize="characters"
        autoCorrect={false}
        returnKeyType="done"
        onSubmitEditing={() => code && void onApplyCode()}
        inputStyle={styles.input}
        right={<ApplyButton isInField disabled={code === ''} onPress={() => void onApplyCode()} />}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  strip: { padding: 15, backgroundColor: appColors.cf8f8f8 },
  input: { minHeight: 43 },
});
