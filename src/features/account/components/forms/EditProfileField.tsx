import { type ComponentProps, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { TextField } from '@/ui/forms/TextField';
import { IntlPhoneInput, type PhoneNumberChange } from '../IntlPhoneInput';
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

interface EditProfilePhoneFieldProps extends Required<
  Pick<ComponentProps<typeof IntlPhoneInput>, 'defaultCountry' | 'value' | 'getPhoneInputMask'>
> {
  name: string;
  /** Called with the number that the guest types, or without one when they pick another country. */
  onEdit: (number?: PhoneNumberChange) => void;
}

export const EditProfilePhoneField = ({ name, onEdit, getPhoneInputMask, ...phone }: EditProfilePhoneFieldProps) => {
  const label = useLabel();
  const { hasFocus, events } = useFocus();
  const [isFilled, setIsFilled] = useState(phone.value !== '');
  // The field also reports its initial mask and then its initial number, which aren't edits. The mask may even cut the
  // number short.
  const isInitialReport = useRef(true);
  return (
    <IntlPhoneInput
      {...phone}
      onChangeText={(change) => {
        setIsFilled(change.phoneNumber !== '');
        if (!isInitialReport.current) onEdit(change);
        isInitialReport.current = false;
      }}
      getPhoneInputMask={(mask) => {
        setIsFilled(false);
        getPhoneInputMask(mask);
        if (!isInitialReport.current) onEdit();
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
