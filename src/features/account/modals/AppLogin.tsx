import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalTitleHeader, sheetMargin } from '@/info/components/ModalTitleHeader';
import { useLabel } from '@/shell/label';
import { useHideFromCrashReports } from '@/shell/useHideFromCrashReports';
import { useAppDispatch } from '@/store/hooks';
import { setLoginNextScreen } from '@/store/setters/modals';
import { clearOtpVarificationState } from '@/store/setters/user';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { Login } from '../components/login/Login';
import { Otp } from '../components/login/Otp';
import { VelmoraNotice } from '../components/VelmoraNotice';
import type { PhoneNumber } from '../rules/phoneNumber';

/** Unmounted when the sheet closes, so that every login starts with the phone number. */
const LoginSteps = ({ onClose }: Pick<ModalProps, 'onClose'>) => {
  const label = useLabel();
  const [step, setStep] = useState<'login' | 'otp'>('login');
  const [number, setNumber] = useState<PhoneNumber>();
  useHideFromCrashReports();

  const onContinue = (sentTo: PhoneNumber) => {
    setNumber(sentTo);
    setStep('otp');
  };
  const isOtp = step === 'otp' && number;
  const title = isOtp ? label('otp_verification', 'OTP Verification') : label('login_signup', 'Login / Signup');

  return (
    <>
      <ModalTitleHeader title={title} onClose={onClose} titleProps={{ size: 18, uppercase: false }} />
      <View style={styles.step}>
        {isOtp ? (
          <Otp number={number.callingCode + number.mobileNumber} onBack={() => setStep('login')} />
        ) : (
          <Login number={number} onContinue={onContinue} />
        )}
        <VelmoraNotice />
      </View>
    </>
  );
};

/** Logs the guest in with their phone number and a one-time password. Can open on any screen. */
export const AppLogin = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const close = () => {
    // Forget which page should follow this login, or the next login would open it.
    dispatch(setLoginNextScreen(null));
    onClose();
  };
  const dismiss = () => {
    dispatch(clearOtpVarificationState());
    close();
  };
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={close}
      onDismiss={dismiss}
      label={label('login_signup', 'Login / Signup')}
      showMs={400}
      hideMs={400}
    >
      <LoginSteps onClose={close} />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  step: { gap: 16, paddingTop: 4, paddingBottom: 20, paddingHorizontal: sheetMargin },
});
