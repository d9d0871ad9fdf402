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

/** "filled" stands out less: for a search above its results. "underlined" is for rows of one form. */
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
  /** Stands above the field. One without it needs a `placeholder` or an `aria-label`. */
  label?: string;
  look?: keyof typeof looks;
  /** Behind the input, in place of the look's own colour. */
  ground?: string;
  /** The colour of its edge, in place of the look's own. */
  outline?: string;
  /** What is wrong with the input. */
  error?: string | null;
  left?: ReactNode;
  right?: ReactNode;
  /** Of the whole field, with label and error. */
  style?: StyleProp<ViewStyle>;
  inputStyle?: ComponentProps<typeof TextInput>['style'];
}

/** They write the digits of the phone's language, and whoever reads a number knows only ours. */
const numberKeyboards: (KeyboardTypeOptions | undefined)[] = [
  'number-pad',
  'phone-pad',
  'decimal-pad',
  'numeric',
  'numbers-and-punctuation',
];

/** The app's text input. */
export const TextField = ({
  label,
  look = 'outlined',
  ground,
  outline,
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
  const ownInput = useRef<ComponentRef<typeof TextInput>>(null);
  useImperativeHandle(ref, () => ownInput.current as ComponentRef<typeof TextInput>, []);
  const focus = () => ownInput.current?.focus();
  const signal = error ? appColors.cdb2323 : hasFocus && appColors.crgba087;

  return (
    <View style={style}>
      {label && (
        <AppText aria-hidden size={12} color={appColors.crgba062} style={styles.label}>
          {label}
        </AppText>
      )}
      <View
        // A press on its icon or its edge means the field as well. Browsers know only of the click.
        onStartShouldSetResponder={() => true}
        onResponderRelease={focus}
        onClick={focus}
        style={[
          styles.box,
          looks[look],
          ground !== undefined && { backgroundColor: ground },
          outline !== undefined && { borderColor: outline },
          signal && { borderColor: signal },
        ]}
      >
        {left}
        <TextInput
          aria-label={label ?? input.placeholder}
          allowFontScaling={isAllowfontScale}
          placeholderTextColor={appColors.crgba062}
          selectionColor={brandColor}
          {...input}
          ref={ownInput}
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
    // Browsers give inputs a width of their own.
    minWidth: 0,
    minHeight: 46,
    padding: 0,
    ...withFallback(appFont.engMedium),
    fontSize: 16,
    color: appColors.crgba087,
    // The border shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  multiline: { minHeight: 92, paddingVertical: 12, textAlignVertical: 'top' },
  error: { marginTop: 6 },
});
