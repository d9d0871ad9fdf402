import { type ComponentProps, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type CountryDialEntry, countryDialTable } from '@/constants/countries';
import { useLabel } from '@/shell/label';
import { TextField } from '@/ui/forms/TextField';
import { DownArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { changeMaskedNumber } from '../rules/phoneEdits';
import { digitsOf, formatPhoneNumber, numberLength } from '../rules/phoneMask';
import { type CountryListOptions, CountryPicker } from './CountryPicker';

export interface PhoneNumberChange {
  dialCode: string;
  /** Only the digits. Empty if the number belongs to another country. */
  unmaskedPhoneNumber: string;
  /** Formatted as in the field. */
  phoneNumber: string;
  /** Only means that the number has as many digits as its country requires. */
  isVerified: boolean;
  selectedCountry: CountryDialEntry;
}

interface IntlPhoneInputProps extends CountryListOptions {
  /** The initial calling code, such as "+91". Later changes are ignored. */
  defaultCountry?: string;
  /** The initial number. Later changes are ignored. */
  value?: string;
  /** Receives every number, including the initial one. */
  onChangeText?: (change: PhoneNumberChange) => void;
  /** Receives the mask of the initial country and of each one that the guest picks. Each 9 stands for a digit. */
  getPhoneInputMask: (mask: string) => void;
  /**
   * Called when the guest changes the number or the country. `change` is `undefined` for a new country, because that
   * clears the number.
   */
  onEdit?: (change?: PhoneNumberChange) => void;
  placeholder?: string;
  /** Renders the label to the left of the number. */
  floatingPlaceHolder?: () => ReactNode;
  inputProps?: Omit<ComponentProps<typeof TextField>, 'left' | 'style'>;
  containerStyle?: StyleProp<ViewStyle>;
  flagStyle?: StyleProp<TextStyle>;
  dialCodeTextStyle?: StyleProp<TextStyle>;
  phoneInputStyle?: StyleProp<TextStyle>;
}

const initialCountry = (dialCode?: string) =>
  (countryDialTable.find((country) => country.dialCode === dialCode) ??
    countryDialTable.find(({ code }) => code === 'US'))!;

/**
 * A phone number field that formats the number for its country. It calls:
 * - on mount: `getPhoneInputMask` and `onChangeText`
 * - when the guest changes the number: `onChangeText` and `onEdit`
 * - when the guest picks another country, which clears the field: `getPhoneInputMask` and `onEdit`
 */
export const IntlPhoneInput = ({
  defaultCountry,
  value = '',
  onChangeText,
  getPhoneInputMask,
  onEdit,
  placeholder,
  floatingPlaceHolder,
  inputProps,
  containerStyle,
  flagStyle,
  dialCodeTextStyle,
  phoneInputStyle,
  ...listOptions
}: IntlPhoneInputProps) => {
  const label = useLabel();
  const [country, setCountry] = useState(() => initialCountry(defaultCountry));
  const [phoneNumber, setPhoneNumber] = useState(() => formatPhoneNumber(value, country.mask));
  const [isListOpen, setIsListOpen] = useState(false);
  const { dialCode, flag, mask } = country;

  const changeOf = (shown: string): PhoneNumberChange => {
    const digits = shown.startsWith('+') ? '' : digitsOf(shown);
    return {
      dialCode,
      unmaskedPhoneNumber: digits,
      phoneNumber: shown,
      isVerified: digits.length === numberLength(mask),
      selectedCountry: country,
    };
  };
  const changePhoneNumber = (text: string) => {
    const number = changeMaskedNumber(country, phoneNumber, text);
    if (number === undefined) return;
    const shown = number.startsWith('+') ? number : formatPhoneNumber(number, mask);
    setPhoneNumber(shown);
    const change = changeOf(shown);
    onChangeText?.(change);
    onEdit?.(change);
  };

  const changeCountry = (newCountry: CountryDialEntry) => {
    setCountry(newCountry);
    setPhoneNumber('');
    getPhoneInputMask(newCountry.mask);
    onEdit?.();
    setIsListOpen(false);
  };

  const reportInitialValues = useEffectEvent(() => {
    getPhoneInputMask(mask);
    onChangeText?.(changeOf(phoneNumber));
  });
  useEffect(() => reportInitialValues(), []);

  const countryButton = (
    <>
      <AppTouchable
        aria-label={`${label('select_your_country', 'Select Your Country')} ${dialCode}`}
        hitSlop={10}
        onPress={() => setIsListOpen(true)}
        style={styles.country}
      >
        <AppText size={35} style={flagStyle}>
          {flag}
        </AppText>
        <AppText size={16} style={dialCodeTextStyle}>
          {dialCode}
        </AppText>
        <DownArrowSvg width={10} height={10} />
      </AppTouchable>
      {floatingPlaceHolder?.()}
    </>
  );

  return (
    <View style={containerStyle}>
      <TextField
        aria-label={label('phone_number', 'Phone number')}
        placeholderTextColor={appColors.crgba0018}
        {...inputProps}
        left={countryButton}
        value={phoneNumber}
        onChangeText={changePhoneNumber}
        keyboardType="number-pad"
        autoCorrect={false}
        placeholder={placeholder ?? mask.replaceAll('9', '_')}
        inputStyle={phoneInputStyle}
      />
      <CountryPicker
        isFullScreen
        isVisible={isListOpen}
        onClose={() => setIsListOpen(false)}
        onSelect={changeCountry}
        {...listOptions}
      />
    </View>
  );
};

const styles = StyleSheet.create({ country: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
