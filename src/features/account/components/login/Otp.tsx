import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { CodeField } from '@/ui/forms/CodeField';
import type { TextField } from '@/ui/forms/TextField';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { Announcement } from '@/ui/text/Announcement';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { login } from '../../actions/login';
import { logInWithCode } from '../../actions/logInWithCode';
import { GivenNumber } from '../GivenNumber';
import { useCountdown } from './useCountdown';

const codeLength = 5;
const secondsToResend = 90;
/** Focused while the sheet still moves, the field would stop it on slow phones. */
const focusDelay = 300;

interface ResendLineProps {
  /** Seconds until the guest may ask for another code. */
  left: number;
  isChecking: boolean;
  onResend: () => void;
}

const ResendLine = ({ left, isChecking, onResend }: ResendLineProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  if (left < 0)
    return (
      <AppTouchable isDimming hitSlop={12} onPress={onResend} style={styles.resend}>
        <AppText type="engsemibold" color={brandColor}>
          {label('resend_sms', 'Resend SMS')}
        </AppText>
      </AppTouchable>
    );
  return (
    <View style={styles.resend}>
      <AppText color={appColors.crgba062}>
        {`${label('resend_otp_in', 'Resend OTP in')} 00 : ${String(left).padStart(2, '0')}`}
      </AppText>
      {isChecking && <ActivityIndicator size="small" color={brandColor} />}
    </View>
  );
};

interface OtpProps {
  /** Where the code went, with its calling code. */
  number: string;
  /** To enter another number. */
  onBack: () => void;
}

/** Asks for the one-time password. */
export const Otp = ({ number, onBack }: OtpProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const [code, setCode] = useState('');
  const [isNotSent, setIsNotSent] = useState(false);
  const countdown = useCountdown(secondsToResend);
  const field = useRef<ComponentRef<typeof TextField>>(null);

  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), focusDelay);
    return () => clearTimeout(timer);
  }, []);

  const resend = async () => {
    setIsNotSent(false);
    countdown.restart();
    if ((await dispatch(login())) === 'success') return;
    setIsNotSent(true);
    countdown.end();
  };

  const changeCode = async (digits: string) => {
    setCode(digits);
    if (digits.length < codeLength || digits === code) return;
    if ((await dispatch(logInWithCode(digits))) !== false) return;
    setCode('');
    countdown.stop();
  };
  const notSent = label('otp_not_sent', 'The code could not be sent. Please try again.');

  return (
    <>
      <GivenNumber
        caption={label('verification_send_to', 'Verification code sent to')}
        number={number}
        changeTitle={label('change', 'CHANGE')}
        onPressChange={onBack}
      />
      <CodeField
        aria-label={label('otp_verification', 'OTP Verification')}
        ref={field}
        length={codeLength}
        value={code}
        onChangeText={changeCode}
      />
      {isNotSent && (
        <Announcement message={notSent}>
          <AppText size={12} color={appColors.cdb2323}>
            {notSent}
          </AppText>
        </Announcement>
      )}
      <ResendLine left={countdown.left} isChecking={code.length === codeLength} onResend={resend} />
    </>
  );
};

const styles = StyleSheet.create({
  resend: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 24 },
});
