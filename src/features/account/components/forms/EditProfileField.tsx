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
  Pick<ComponentProps<typeof IntlPhoneInput>, 'defaultCountry' | 'value' | 'getPhoneInputMask' | 'onEdit'>
> {
  name: string;
}

export const EditProfilePhoneField = ({ name, onEdit, ...phone }: EditProfilePhoneFieldProps) => {
  const label = useLabel();
  const { hasFocus, events } = useFocus();
  const [isFilled, setIsFilled] = useState(phone.value !== '');
  return (
    <IntlPhoneInput
      {...phone}
      onEdit={(change) => {
        setIsFilled(Boolean(change?.phoneNumber));
        onEdit(change);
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
