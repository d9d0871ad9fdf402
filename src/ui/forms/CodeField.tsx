import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { TextField } from './TextField';

interface CodeFieldProps extends Omit<ComponentProps<typeof TextField>, 'label' | 'value' | 'onChangeText' | 'style'> {
  /** For screen readers. */
  'aria-label': string;
  /** How many digits the code has. */
  length: number;
  value: string;
  onChangeText: (digits: string) => void;
}

/**
 * Takes a one-time password, a box for each digit. It is one field all the same: so the phone can offer the code of the
 * message that has just come, and a copied one can be pasted.
 */
export const CodeField = ({ length, value, onChangeText, ...input }: CodeFieldProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const [hasFocus, setHasFocus] = useState(false);
  const isNext = (place: number) => hasFocus && place === Math.min(value.length, length - 1);

  return (
    <View style={styles.code}>
      {Array.from({ length }, (_, place) => (
        <View key={place} aria-hidden style={[styles.box, { borderColor: brandColor }, isNext(place) && styles.next]}>
          <AppText isNumericValue size={22} type="bold" color={appColors.crgba087}>
            {value[place] ?? ''}
          </AppText>
        </View>
      ))}
      <TextField
        autoComplete="one-time-code"
        keyboardType="number-pad"
        // Android offers "Paste" only at a caret, and draws its handle outside of the unseen field.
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
  // Lies unseen over the boxes and takes their touches.
  field: { ...StyleSheet.absoluteFill, opacity: 0.02 },
  input: { height: 54 },
});
