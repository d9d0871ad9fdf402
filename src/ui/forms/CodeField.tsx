import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { TextField } from './TextField';

interface CodeFieldProps extends Omit<ComponentProps<typeof TextField>, 'label' | 'value' | 'onChangeText' | 'style'> {
  'aria-label': string;
  /** The number of digits. */
  length: number;
  value: string;
  onChangeText: (digits: string) => void;
}

/**
 * A field for a one-time password, with a box for each digit. Uses a single input, so that phones can fill in the code
 * from a text message and guests can paste it.
 */
export const CodeField = ({ length, value, onChangeText, ...input }: CodeFieldProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const [hasFocus, setHasFocus] = useState(false);
  const isNext = (index: number) => hasFocus && index === Math.min(value.length, length - 1);

  return (
    <View style={styles.code}>
      {Array.from({ length }, (_, index) => (
        <View key={index} aria-hidden style={[styles.box, { borderColor: brandColor }, isNext(index) && styles.next]}>
          <AppText isNumericValue size={22} type="bold" color={appColors.crgba087}>
            {value[index] ?? ''}
          </AppText>
        </View>
      ))}
      <TextField
        autoComplete="one-time-code"
        keyboardType="number-pad"
        // Hides the caret's handle, which Android would show although the field is invisible. "Paste" needs the caret.
        selectionHandleColor="transparent"
        {...input}
        value={value}
        onChangeText={(text) => onChangeText(text.replace(/\D/g, '').slice(0, length))}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
        style={styles.field}
        inputStyle={styles.input}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  code: { flexDirection: 'row', gap: 10 },
  box: {
    flex: 1,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  next: { borderWidth: 2 },
  // Covers the boxes to receive their touches, but can't be seen.
  field: { ...StyleSheet.absoluteFill, opacity: 0.02 },
  input: { height: 54 },
});
