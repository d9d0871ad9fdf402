import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { TextField } from '@/ui/forms/TextField';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { changeNumber } from '../rules/phoneEdits';
import { type PhoneNumber, toPhoneNumber } from '../rules/phoneNumber';
import { CountryPicker } from './CountryPicker';

interface PhoneNumberRowProps extends Omit<ComponentProps<typeof TextField>, 'value' | 'onChangeText'> {
  number: PhoneNumber;
  onChangeNumber: (number: PhoneNumber) => void;
}

/** A phone number field without formatting. The calling code to its left opens the country list. */
export const PhoneNumberRow = ({ number, onChangeNumber, ...field }: PhoneNumberRowProps) => {
  const label = useLabel();
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const closePicker = () => setIsPickerOpen(false);

  return (
    <View style={styles.row}>
      <AppTouchable
        isDimming
        aria-label={`${label('select_your_country', 'Select Your Country')} ${number.callingCode}`}
        hitSlop={0}
        disabled={field.editable === false}
        onPress={() => setIsPickerOpen(true)}
        style={styles.code}
      >
        <AppText size={18}>{number.flag}</AppText>
        <AppText size={18} color={appColors.crgba087}>
          {number.callingCode}
        </AppText>
      </AppTouchable>
      <TextField
        autoCorrect={false}
        returnKeyType="done"
        {...field}
        value={number.mobileNumber}
        onChangeText={(text) => onChangeNumber(changeNumber(number, text))}
        keyboardType="phone-pad"
        autoComplete="tel-national"
        style={styles.number}
      />
      <CountryPicker
        isVisible={isPickerOpen}
        onClose={closePicker}
        filterText={label('search_by_country_name', 'Search by country name...')}
        onSelect={(country) => {
          onChangeNumber(toPhoneNumber(country, number.mobileNumber));
          closePicker();
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: appColors.cc9c9c9,
    borderRadius: 8,
    borderCurve: 'continuous',
  },
  number: { flex: 1 },
});
