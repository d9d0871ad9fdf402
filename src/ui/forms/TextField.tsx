import { type ComponentProps, type ComponentRef, type ReactNode, useImperativeHandle, useRef, useState } from 'react';
import { type KeyboardTypeOptions, type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { Announcement } from '@/ui/text/Announcement';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { isAllowfontScale } from '@/ui/tokens/dimensions';
import { withFallback } from '@/ui/text/withFallback';
import { appFont } from '@/ui/tokens/fonts';
import { plainDigits } from './plainDigits';

/** Use "filled" for searches and for notes to the restaurant, and "underlined" for the rows of a form. */
const looks = {
  outlined: { backgroundColor: appColors.cfff, borderColor: appColors.cc9c9c9 },
  filled: { backgroundColor: appColors.cf3f3f3, borderColor: appColors.ce6e6e6 },
  underlined: {
    borderColor: appColors.cdddddd,
    borderWidth: 0,
    borderBottomWidth: 1,
    borderRadius: 0,
    paddingHorizontal: 0,
  },
};

interface TextFieldProps extends Omit<ComponentProps<typeof TextInput>, 'style'> {
  /** Shown above the field. Without it, set a `placeholder` or an `aria-label`. */
  label?: string;
  look?: keyof typeof looks;
  /** Overrides the background of `look`. */
  backgroundColor?: string;
  /** Overrides the border of `look`. */
  borderColor?: string;
  /** An error message, shown below the field. */
  error?: string | null;
  left?: ReactNode;
  right?: ReactNode;
  /** The style of the whole field, including its label and error. */
  style?: StyleProp<ViewStyle>;
  inputStyle?: ComponentProps<typeof TextInput>['style'];
}

/** On these keyboards, guests may type digits in the phone's language, which have to be converted to 0 to 9. */
const numberKeyboards: (KeyboardTypeOptions | undefined)[] = [
  'number-pad',
  'phone-pad',
  'decimal-pad',
  'numeric',
  'numbers-and-punctuation',
];

/** Use this instead of React Native's `TextInput`. */
export const TextField = ({
  label,
  look = 'outlined',
  backgroundColor,
  borderColor,
  error,
  left,
  right,
  style,
  inputStyle,
  ref,
  ...input
}: TextFieldProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const [hasFocus, setHasFocus] = useState(false);
  const inputRef = useRef<ComponentRef<typeof TextInput>>(null);
  // Both this component and its caller need a reference to the input.
  useImperativeHandle(ref, () => inputRef.current as ComponentRef<typeof TextInput>, []);
  const focus = () => inputRef.current?.focus();
  const currentBorderColor = error ? appColors.cdb2323 : hasFocus ? appColors.crgba087 : borderColor;

  return (
    <View style={style}>
      {label && (
        <AppText aria-hidden size={12} color={appColors.crgba062} style={styles.label}>
          {label}
        </AppText>
      )}
      <View
        // A press on the icon or the border focuses the field, too. Browsers need `onClick` for that.
        onStartShouldSetResponder={() => true}
        onResponderRelease={focus}
        onClick={focus}
        style={[
          styles.box,
          looks[look],
          backgroundColor !== undefined && { backgroundColor },
          currentBorderColor !== undefined && { borderColor: currentBorderColor },
        ]}
      >
        {left}
        <TextInput
          aria-label={label ?? input.placeholder}
          allowFontScaling={isAllowfontScale}
          placeholderTextColor={appColors.crgba062}
          selectionColor={brandColor}
          {...input}
          ref={inputRef}
          onChangeText={(text) =>
            input.onChangeText?.(numberKeyboards.includes(input.keyboardType) ? plainDigits(text) : text)
          }
          onFocus={(event) => {
            setHasFocus(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setHasFocus(false);
            input.onBlur?.(event);
          }}
          style={[styles.input, input.multiline && styles.multiline, inputStyle]}
        />
        {right}
      </View>
      {error ? (
        <Announcement message={error} style={styles.error}>
          <AppText size={12} color={appColors.cdb2323}>
            {error}
          </AppText>
        </Announcement>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  label: { marginBottom: 6 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderCurve: 'continuous',
  },
  input: {
    flex: 1,
    // Browsers give inputs a default width.
    minWidth: 0,
    minHeight: 46,
    padding: 0,
    ...withFallback(appFont.engMedium),
    fontSize: 16,
    color: appColors.crgba087,
    // No outline, because the border already shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  multiline: { minHeight: 92, paddingVertical: 12, textAlignVertical: 'top' },
  error: { marginTop: 6 },
});
