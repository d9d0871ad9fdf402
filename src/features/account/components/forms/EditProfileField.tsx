import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { TextField } from '@/ui/forms/TextField';
import { IntlPhoneInput } from '../IntlPhoneInput';
import { FloatingLabel } from './FloatingLabel';

const useFocus = () => {
  const [hasFocus, setHasFocus] = useState(false);
  return { hasFocus, events: { onFocus: () => setHasFocus(true), onBlur: () => setHasFocus(false) } };
};

interface EditProfileFieldProps extends Pick<
  ComponentProps<typeof TextField>,
  'keyboardType' | 'maxLength' | 'autoCapitalize' | 'autoComplete' | 'onChangeText'
> {
  name: string;
  value: string;
}

/** A row of the profile. */
export const EditProfileField = ({ name, value, ...input }: EditProfileFieldProps) => {
  const { hasFocus, events } = useFocus();
  return (
    <TextField
      {...input}
      {...events}
      aria-label={name}
      look="underlined"
      left={<FloatingLabel text={name} isRaised={hasFocus || value !== ''} />}
      value={value}
      autoCorrect={false}
      returnKeyType="done"
      style={styles.row}
      inputStyle={styles.input}
    />
  );
};

type PhoneInputProps = ComponentProps<typeof IntlPhoneInput>;

interface EditProfilePhoneFieldProps extends Required<
  Pick<PhoneInputProps, 'defaultCountry' | 'value' | 'onChangeText' | 'getPhoneInputMask'>
> {
  name: string;
}

/** The phone number among them. */
export const EditProfilePhoneField = ({ name, ...phone }: EditProfilePhoneFieldProps) => {
  const label = useLabel();
  const { hasFocus, events } = useFocus();
  const [isFilled, setIsFilled] = useState(phone.value !== '');
  return (
    <IntlPhoneInput
      {...phone}
      onChangeText={(change) => {
        setIsFilled(change.phoneNumber !== '');
        phone.onChangeText(change);
      }}
      getPhoneInputMask={(mask) => {
        setIsFilled(false);
        phone.getPhoneInputMask(mask);
      }}
      placeholder=" "
      filterText={label('search_by_country_name', 'Search by country name...')}
      floatingPlaceHolder={() => <FloatingLabel text={name} isRaised={hasFocus || isFilled} />}
      inputProps={{ ...events, look: 'underlined' }}
      containerStyle={styles.row}
      flagStyle={styles.flag}
      dialCodeTextStyle={styles.input}
      phoneInputStyle={styles.input}
    />
  );
};

const styles = StyleSheet.create({
  row: { paddingTop: 26 },
  input: { fontSize: 18 },
  flag: { fontSize: 20 },
});
