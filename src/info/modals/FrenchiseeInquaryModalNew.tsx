import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PhoneNumberRow } from '@/features/account/components/PhoneNumberRow';
import { requiredDigitCount } from '@/features/account/rules/phoneNumber';
import { useLabel } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import type { TextField } from '@/ui/forms/TextField';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppButton } from '@/ui/shapes/AppButton';
import { sendFranchiseEnquiry } from '../actions/sendFranchiseEnquiry';
import { EnquiryInputRow } from '../components/EnquiryInputRow';
import { ModalTitleHeader, sheetMargin } from '../components/ModalTitleHeader';
import { useEnquiryInput } from '../components/useEnquiryInput';
import { type Enquiry, isEmailAddress, isEnquiryComplete } from '../rules/enquiry';

/** For guests who want to open an outlet of their own. Keeps their input if they close the sheet without sending it. */
export const FrenchiseeInquaryModalNew = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  const { enquiry, setEnquiry, number, setNumber, setDefaultValuesToInputs } = useEnquiryInput();
  const [isSending, setIsSending] = useState(false);
  const [hasWrongEmail, setHasWrongEmail] = useState(false);
  const emailField = useRef<ComponentRef<typeof TextField>>(null);

  const handleSignUpInput = (row: keyof Enquiry, text: string) => {
    setEnquiry((current) => ({ ...current, [row]: text }));
    if (row === 'email') setHasWrongEmail(false);
  };

  const onFooterButtonPress = async () => {
    if (!isEmailAddress(enquiry.email)) {
      setHasWrongEmail(true);
      // Focusing the field scrolls its error message into view, even on small phones.
      emailField.current?.focus();
      return;
    }
    setIsSending(true);
    const { isSent, refusal } = await sendFranchiseEnquiry(enquiry, number);
    setIsSending(false);
    showAppAlert({
      title: label('enquiry_alert', 'Frenchise Inquiry'),
      message: isSent
        ? label('enquiry_sent', 'Message sent Succesfully')
        : refusal || label('enquiry_not_sent', 'something went wrong'),
    });
    if (!isSent) return;
    setDefaultValuesToInputs();
    onClose();
  };

  const inputOf = (row: keyof Enquiry) => ({
    value: enquiry[row],
    onChangeText: (text: string) => handleSignUpInput(row, text),
  });
  const title = label('enquiry_title', 'Franchise Inquiry');
  const digits = requiredDigitCount(number);
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      label={title}
      maxHeight="80%"
      header={<ModalTitleHeader title={title} onClose={onClose} titleProps={{ size: 20, uppercase: false }} />}
      contentStyle={styles.rows}
      footer={
        <View style={styles.footer}>
          <AppButton
            title={label('enquiry_send', 'Send Message')}
            titleStyle={styles.capitals}
            disabled={!isEnquiryComplete(enquiry, number)}
            isBusy={isSending}
            onPress={onFooterButtonPress}
          />
        </View>
      }
    >
      <EnquiryInputRow {...inputOf('user_name')} placeholder={label('enquiry_name', 'FullName')} maxLength={30} />
      <EnquiryInputRow
        {...inputOf('email')}
        ref={emailField}
        placeholder={label('enquiry_email', 'email')}
        keyboardType="email-address"
        autoComplete="email"
        autoCapitalize="none"
        error={hasWrongEmail ? label('enquiry_wrong_email', 'Please enter a valid e-mail address') : undefined}
      />
      <EnquiryInputRow {...inputOf('city')} placeholder={label('enquiry_city', 'city')} maxLength={30} />
      <PhoneNumberRow
        number={number}
        onChangeNumber={setNumber}
        placeholder={digits ? `${digits} - ${label('digit_no')}` : label('enter_phone_number', 'Enter phone number')}
      />
      <EnquiryInputRow {...inputOf('message')} placeholder={label('enquiry_message', 'Message')} maxLength={150} />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  rows: { paddingHorizontal: sheetMargin, paddingTop: 4, paddingBottom: 16, gap: 16 },
  footer: { paddingHorizontal: sheetMargin, paddingVertical: 12 },
  capitals: { textTransform: 'uppercase' },
});
