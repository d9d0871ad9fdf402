import dayjs from 'dayjs';
import { type ComponentRef, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { DatePicker } from '@/ui/forms/DatePicker';
import { TextField } from '@/ui/forms/TextField';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import type { ProfileInputs } from '../../rules/profile';

type Field = ComponentRef<typeof TextField>;

export interface ProfileFieldsHandle {
  /** Focuses a text field, or opens the date picker. */
  open: (field: keyof ProfileInputs) => void;
}

interface ProfileFieldsProps {
  inputs: Required<ProfileInputs>;
  onChange: (changes: Partial<ProfileInputs>) => void;
  ref: Ref<ProfileFieldsHandle>;
}

/** Fields for the name, email address and date of birth. */
export const ProfileFields = ({ inputs, onChange, ref }: ProfileFieldsProps) => {
  const label = useLabel();
  const isEmailRequired = useAppSelector((state) => state.applicationState.isCustomerEmailRequired);
  const isBirthRequired = useAppSelector((state) => state.applicationState.isCustomerDOBRequired);
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const [pickerDate, setPickerDate] = useState(() => new Date());
  const name = useRef<Field>(null);
  const email = useRef<Field>(null);

  useImperativeHandle(ref, () => ({
    open: (field) => {
      if (field === 'fullName') name.current?.focus();
      if (field === 'email') email.current?.focus();
      if (field === 'dob') setIsPickerOpen(true);
    },
  }));

  const chooseBirth = (date: Date) => {
    setIsPickerOpen(false);
    setPickerDate(date);
    onChange({ dob: dayjs(date).format('YYYY-MM-DD') });
  };
  const birthTitle = isBirthRequired ? label('dob_required', 'DOB*') : label('dob', 'DOB');

  return (
    <View style={styles.box}>
      <AppText size={10} color={appColors.crgba062} style={styles.caption}>
        {/* The demo restaurant replaces this text with "Your details". */}
        {label('tag_this_for_later', 'Tag this location for later')}
      </AppText>
      <TextField
        ref={name}
        look="underlined"
        placeholder={label('full_name_required', 'Full Name *')}
        autoCapitalize="words"
        autoComplete="name"
        autoCorrect={false}
        value={inputs.fullName}
        onChangeText={(fullName) => onChange({ fullName })}
      />
      <TextField
        ref={email}
        look="underlined"
        placeholder={isEmailRequired ? label('email_required', 'Email *') : label('email_optional', 'Email')}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        value={inputs.email ?? ''}
        onChangeText={(text) => onChange({ email: text })}
      />
      <AppTouchable isDimming hitSlop={0} onPress={() => setIsPickerOpen(true)} style={styles.birth}>
        <AppText size={16} color={inputs.dob ? appColors.crgba087 : appColors.crgba062}>
          {inputs.dob || birthTitle}
        </AppText>
      </AppTouchable>
      <DatePicker
        isVisible={isPickerOpen}
        onClose={() => setIsPickerOpen(false)}
        label={label('date_of_birth', 'Date of birth')}
        date={pickerDate}
        onConfirm={chooseBirth}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    paddingHorizontal: 14,
    paddingTop: 12,
    borderWidth: 1,
    borderColor: appColors.cdddddd,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  caption: { marginBottom: 2 },
  birth: { minHeight: 48, justifyContent: 'center' },
});
