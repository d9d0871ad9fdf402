import { type ComponentProps, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type CountryDialEntry, countryDialTable } from '@/constants/countries';
import { useLabel } from '@/shell/label';
import { TextField } from '@/ui/forms/TextField';
import { DownArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { digitsOf, formatPhoneNumber, numberLength } from '../rules/phoneMask';
import { changeInMask } from '../rules/phoneNumber';
import { type CountryListOptions, CountryPicker } from './CountryPicker';

export interface PhoneNumberChange {
  dialCode: string;
  /** The digits alone. */
  unmaskedPhoneNumber: string;
  /** As it is shown. */
  phoneNumber: string;
  /** It has all the digits that a number of its country has. */
  isVerified: boolean;
  selectedCountry: CountryDialEntry;
}

interface IntlPhoneInputProps extends CountryListOptions {
  /** A calling code, such as "+91". Only the first one counts. */
  defaultCountry?: string;
  /** Only the first one counts. */
  value?: string;
  onChangeText?: (change: PhoneNumberChange) => void;
  /** Takes the mask of the country: at first, and after each change of country. */
  getPhoneInputMask: (mask: string) => void;
  placeholder?: string;
  /** Gives what stands to the left of the number. */
  floatingPlaceHolder?: () => ReactNode;
  inputProps?: Omit<ComponentProps<typeof TextField>, 'left' | 'style'>;
  containerStyle?: StyleProp<ViewStyle>;
  flagStyle?: StyleProp<TextStyle>;
  dialCodeTextStyle?: StyleProp<TextStyle>;
  phoneInputStyle?: StyleProp<TextStyle>;
}

const firstCountry = (dialCode?: string) =>
  (countryDialTable.find((country) => country.dialCode === dialCode) ??
    countryDialTable.find(({ code }) => code === 'US'))!;

/** A phone number, written as its country does. A change of country empties it and is told by the mask alone. */
export const IntlPhoneInput = ({
  defaultCountry,
  value = '',
  onChangeText,
  getPhoneInputMask,
  placeholder,
  floatingPlaceHolder,
  inputProps,
  containerStyle,
  flagStyle,
  dialCodeTextStyle,
  phoneInputStyle,
  ...list
}: IntlPhoneInputProps) => {
  const label = useLabel();
  const [country, setCountry] = useState(() => firstCountry(defaultCountry));
  const [phoneNumber, setPhoneNumber] = useState(() => formatPhoneNumber(value, country.mask));
  const [isListOpen, setIsListOpen] = useState(false);
  const { dialCode, flag, mask } = country;

  const tellNumber = (shown: string) => {
    const digits = shown.startsWith('+') ? '' : digitsOf(shown);
    onChangeText?.({
      dialCode,
      unmaskedPhoneNumber: digits,
      phoneNumber: shown,
      isVerified: digits.length === numberLength(mask),
      selectedCountry: country,
    });
  };
  const changePhoneNumber = (text: string) => {
    const typed = changeInMask(country, phoneNumber, text);
    if (typed === undefined) return;
    const shown = typed.startsWith('+') ? typed : formatPhoneNumber(typed, mask);
    setPhoneNumber(shown);
    tellNumber(shown);
  };

  const changeCountry = (next: CountryDialEntry) => {
    setCountry(next);
    setPhoneNumber('');
    getPhoneInputMask(next.mask);
    setIsListOpen(false);
  };

  const tellFirstNumber = useEffectEvent(() => {
    getPhoneInputMask(mask);
    tellNumber(phoneNumber);
  });
  useEffect(() => tellFirstNumber(), []);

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
        {...list}
      />
    </View>
  );
};

const styles = StyleSheet.create({ country: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
